// Phones find a font for every script by themselves, in the weight of the app's font that lacks it.
