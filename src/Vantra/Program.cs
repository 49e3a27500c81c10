System.Console.WriteLine("Vantra");
