/*
 * Takes the service that the sound classes play through once registered.
 */
namespace Brightloom.Framework.Sound;

public interface ISoundServiceRegistry
{
    void RegisterService(ISoundService service);
}
