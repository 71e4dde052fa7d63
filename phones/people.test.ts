import { onPhones, startAs } from './journey';

// People with incomplete records. Their login only succeeds if the backend accepts what the app sends about them.
for (const [person, route, text] of [
  ['student', 'profileSummaryPage', 'G••••612B'],
  ['islander', 'profileSummaryPage', 'S••••561Y'],
  ['father', 'jxqImmunisation', 'NELA DALVANE'],
] as const) {
  onPhones(`the ${person} can log in and sees the data on record`, async (phone) => {
    await startAs(phone, person, { link: await phone.linkTo(route) });
    await phone.find(text);
  });
}
