import { onPhones, startAs } from './journey';

// People whose records have gaps. Their login ends when the backend has taken what the app knows of them.
for (const [person, route, text] of [
  ['student', 'profileSummaryPage', 'G••••612B'],
  ['islander', 'profileSummaryPage', 'S••••561Y'],
  ['father', 'jxqImmunisation', 'NELA DALVANE'],
] as const) {
  onPhones(`the ${person} logs in and finds what there is`, async (phone) => {
    await startAs(phone, person, { link: await phone.linkTo(route) });
    await phone.find(text);
  });
}
