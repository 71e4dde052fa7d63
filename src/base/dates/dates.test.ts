import { expect, it } from 'vitest';
import { formatDate, LocalDate, ZonedDateTime, ZoneId } from './dates';

it('knows the time zones', () => {
  const instant = ZonedDateTime.parse('2024-07-01T00:30:00+08:00[Etc/GMT-8]');
  const abroad = instant.withZoneSameInstant(ZoneId.of('Europe/Paris'));
  expect(formatDate(abroad, 'd MMM yyyy')).toBe('30 Jun 2024');
  expect(abroad.toLocalDate().equals(LocalDate.of(2024, 6, 30))).toBe(true);
});
