import { onPhones, type Phone, startAs } from './journey';
import { until } from './phone';

const FIELD = 'Select Preschool Level';

const openList = async (phone: Phone) => {
  await startAs(phone, 'parent', { link: await phone.linkTo('psPrefilterLevelPage') });
  await phone.press(FIELD);
  await phone.find(/^Kindergarten/);
};

const listHasGone = (phone: Phone) =>
  until(
    () => !phone.views?.window,
    () => 'The list is still there',
  );

onPhones('a list stays with its page when a message opens another one', async (phone) => {
  await openList(phone);
  phone.pressMessage({ title: 'News', data: { route: 'contactUs' } });
  await phone.find('Technical Issues');
  await listHasGone(phone);
  await phone.press('back');
  await phone.press(/^Kindergarten/);
  await listHasGone(phone);
});

onPhones('a list opens again at the very moment when it goes', async (phone) => {
  await openList(phone);
  await phone.press(/^Kindergarten/);
  await listHasGone(phone);
  await phone.press(FIELD);
  await phone.press(/^Infant/);
});
