/*
 * Answers to a confirmation, with no separate value for No.
 */
namespace Brightloom.Framework.UI;

public enum UserResponseType
{
    Yes,
    Cancel,
}
