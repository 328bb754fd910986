Console.WriteLine("Solitaire Coralby");
