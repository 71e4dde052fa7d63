// Phones find the right font for every script by themselves.
