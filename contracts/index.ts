// One member a family, in the order in which the families load. Their names repeat among each other, so they stay apart.

// The core, with the families `Language` and `Utils`. None of its members replaces a family of the same name.
export * from './core';
