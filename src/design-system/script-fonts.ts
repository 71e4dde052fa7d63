// Phones choose a font for every script themselves, in the right weight. Browsers don't: see `script-fonts.web.ts`.
