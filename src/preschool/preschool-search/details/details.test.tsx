import type { PreschoolOperatingHours } from '@contracts/preschool/preschool-details';
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { navigateBack, navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import * as images from '@/platform/images';
import { preschoolScreens } from '@/preschool/preschool-screens';
import { answerRequests, renderScreen, settled, signInAs } from '@/testing';
import { PreschoolReducer } from '../preschool-slice';
import { setSelectedPreschoolDetails } from '../selected-preschool-slice';
import { websiteUrl } from './contact-section';
import { lastUpdatedText, licenceTenureText, motherTongueText } from './details-texts';
import { type CentreHours, hoursNotices, nonXJVoperatingHours, xjvOperatingHours } from './operating-hours';

type Hours = Omit<PreschoolOperatingHours, 'level'>;
const at = (startTime: string, endTime: string) => ({ startTime, endTime });
const fullDay: Hours = { serviceType: 'Full Day', weekDay: at('07:00', '19:00:00'), weekEnd: at('07:00', '14:00') };
const morning: Hours = { serviceType: 'HALF_DAY_AM', weekDay: at('08:30', '12:00') };
const afternoon: Hours = { serviceType: 'HALF_DAY_PM', weekDay: at('12:15', '16:00') };
const flexible: Hours = { serviceType: 'FLEXI_CARE_1', weekDay: at('00:15', '23:59') };
const ofLevel = (level: PreschoolOperatingHours['level'], ...hours: Hours[]) => hours.map((it) => ({ ...it, level }));

it.each([
  [
    [flexible, morning, fullDay],
    ['Mon - Fri 7:00 am - 7:00 pm', 'Sat 7:00 am - 2:00 pm'],
  ],
  [[afternoon, morning], ['Mon - Fri 8:30 am - 12:00 pm']],
  [[{ ...fullDay, weekDay: at('early', '19:00') }], ['Sat 7:00 am - 2:00 pm']],
  [[flexible], null],
  [[], null],
])('shows the opening hours of the longest service', (hours, lines) => {
  const rows = nonXJVoperatingHours(ofLevel('N1', ...hours))?.flatMap(({ timing }) => timing);
  expect(rows?.map(({ label, times }) => `${label} ${times.join()}`) ?? null).toEqual(lines);
});

it('lists the hours of a ministry kindergarten for its two levels only', () => {
  const hours = [...ofLevel('K2', fullDay, afternoon, morning), ...ofLevel('N1', fullDay), ...ofLevel('K1', morning)];
  const group = (label: string, ...times: string[]) => ({ shouldDisplayTiming: true, timing: [{ label, times }] });
  expect(xjvOperatingHours(hours)).toEqual([
    group('Kindergarten 2', '8:30 am - 12:00 pm', '12:15 pm - 4:00 pm', '7:00 am - 7:00 pm'),
    group('Kindergarten 1', '8:30 am - 12:00 pm'),
  ]);
});

it.each<[Partial<CentreHours>, string[]]>([
  [{ serviceModel: 'CC', operatingHours: ofLevel('N1', fullDay) }, ['childcare-callout', 'childcare-halfday-callout']],
  [{ serviceModel: 'CC' }, ['childcare-callout']],
  [{ serviceModel: 'DS', operatingHours: ofLevel('N1', morning) }, ['kg-childcare-callout']],
  [{ serviceModel: 'KN' }, ['kg-callout', 'kg-contact-callout']],
  [{ serviceModel: 'KN', isXJVKindergarten: true, isNidova: true }, ['nidova-callout']],
])('shows notices below the hours of %j', (centre, notices) => {
  const all = hoursNotices({
    operatingHours: [],
    serviceModel: 'CC',
    isNidova: false,
    isXJVKindergarten: false,
    ...centre,
  });
  expect(all.map(({ testID }) => testID)).toEqual(notices);
});

it('formats dates, languages and web addresses, and leaves out missing ones', () => {
  expect(['2024-12-29', 'yesterday', undefined].map(lastUpdatedText)).toEqual([
    'Last updated on 29 Dec 2024',
    undefined,
    undefined,
  ]);
  const tenures = [
    { numberOfMonths: 24, issueDate: '2023-07-01' },
    { numberOfMonths: 6, issueDate: '?' },
    { numberOfMonths: null },
    null,
  ];
  expect(tenures.map(licenceTenureText)).toEqual(['24 mths, w.e.f. 1 Jul 2023', '6 mths', '', '']);
  const languages = [['Tamil and Chinese', 'Others'], ['NA'], ['Elvish'], []];
  expect(languages.map(motherTongueText)).toEqual(['Chinese, Tamil, Others', undefined, undefined, undefined]);
  expect(['www.heron.example', 'HTTPS://heron.example'].map(websiteUrl)).toEqual([
    'http://www.heron.example',
    'HTTPS://heron.example',
  ]);
});

beforeEach(async () => {
  injectReducer({ preschool: PreschoolReducer });
  await signInAs('parent');
});

it('shows a centre with hardly any data, then another one with its own map', async () => {
  const crop = vi.spyOn(images, 'crop').mockImplementation(async (url) => `cropped:${url}`);
  const centres = [
    {
      centreCode: 'A',
      centreName: 'Centre A',
      centreAddress: 'Quay 1',
      serviceModel: 'FOREST',
      lastUpdated: 'soon',
      contact: null,
      certification: null,
    },
    {
      centreCode: 'B',
      centreName: 'Centre B',
      centreAddress: 'Quay 2',
      location: { lat: 1, lng: 2 },
      serviceModel: 'KN',
    },
  ];
  answerRequests(() => ({ data: centres.shift() }));
  await store.dispatch(setSelectedPreschoolDetails('A', '850m away'));
  await renderScreen(preschoolScreens, 'psResultDetailsPage');
  expect(screen.getByText('Centre A')).toBeTruthy();
  expect(screen.getByText('850m away')).toBeTruthy();
  expect(screen.queryByText('View location in maps')).toBeNull();
  await store.dispatch(setSelectedPreschoolDetails('B', null));
  await settled();
  expect(screen.getByText('Centre B')).toBeTruthy();
  expect(screen.getByText('View location in maps')).toBeTruthy();
  expect(crop).toHaveBeenCalledOnce();
});

it('stays as the user left it during a look at another centre', async () => {
  answerRequests(({ path }) => ({ data: { centreCode: path, centreName: `Centre ${path.at(-1)}` } }));
  await store.dispatch(setSelectedPreschoolDetails('A', '850m away'));
  await renderScreen(preschoolScreens, 'psResultDetailsPage');
  const name = screen.getByText('Centre A');
  act(() => navigateToRoute('psDisclaimerPage'));
  await act(() => store.dispatch(setSelectedPreschoolDetails('B', '')));
  act(navigateBack);
  // The same element: its page has kept the scroll position.
  expect(screen.getByText('Centre A')).toBe(name);
  screen.getByText('850m away');
});

it('shows the fees of the centre that was selected last', async () => {
  const fee = { levelOffered: 'N1', serviceType: 'Full Day', licenceType: 'Childcare Centre', citizenship: 'SC' };
  const centres = [800, 950].map((fees) => ({
    centreCode: `C${fees}`,
    fees: { mains: [{ ...fee, fees }], others: [] },
  }));
  answerRequests(() => ({ data: centres.shift() }));
  await store.dispatch(setSelectedPreschoolDetails('C800', null));
  await renderScreen(preschoolScreens, 'psFeesAndChargesPage');
  expect(screen.getByText('$800')).toBeTruthy();
  await store.dispatch(setSelectedPreschoolDetails('C950', null));
  await settled();
  expect(screen.getByText('$950')).toBeTruthy();
});
