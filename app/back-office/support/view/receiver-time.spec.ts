/*
 * Checks that a time close to midnight is shown with its weekday only where that differs.
 */
import { openScreen } from '@app/ui/testing/open-screen';
import { ReceiverTimeComponent } from './receiver-time.component';

it.each([
  ['Asia/Tokyo', /^It is Friday, 2:30 PM for Ruby Kim$/],
  ['America/Los_Angeles', /^It is 9:30 PM for Ruby Kim$/],
  ['Europe/London', /^It is Friday, 5:30 AM for Ruby Kim$/],
])('names the day for somebody in %s where it is another one', async (time_zone, text) => {
  // This is a Thursday. Tokyo and London are already on Friday, while Los Angeles is not.
  const inputs = { value: '12/31/2026 23:30', client: { name: 'Ruby Kim', time_zone } };
  const screen = await openScreen(ReceiverTimeComponent, { user: 'pm', inputs });
  expect((await screen.texts('body'))[0]).toMatch(text);
});
