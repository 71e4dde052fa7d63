// npx tsx phones/picture.ts ROUTE --system ios: another way to say npm run pictures -- ROUTE --on ios.
const given = process.argv.splice(2).map((it) => (it === '--system' ? '--on' : it));
process.argv.push('--on', 'android', ...given);
void import('../scripts/pictures');
