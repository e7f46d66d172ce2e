/*
 * Checks the rule for dates and countries by itself, and then the whole page, opened by its url
 * against a local host. MovingOfferService is replaced by one that is on, which is all the guard
 * asks for.
 */
import type { HttpRequest } from '@angular/common/http';
import type { Feature } from '@app/core/portals/feature';
import { localHost } from '@app/core/testing/local-host';
import type { Answers } from '@app/core/testing/played-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { MoverStep, isMovingOffered } from './api/moving';
import { MovingOfferService } from './api/moving-offer.service';
import { movingStates } from './shared/moving.states';

const feature: Feature = {
  states: {
    tenant: [
      { name: 'rental', parent: 'app.root', url: '/rentals', abstract: true },
      { name: 'rental.view', url: '/{id:[0-9]+}/view' },
      ...movingStates,
    ],
  },
};
const LOFT = 90_011;
const send = 'POST /tenant/paid_services';

async function open(lease: number) {
  const host = await localHost(['agreements', 'contacts', 'leases', 'moving', 'properties'], 'tenant');
  const providers = [{ provide: MovingOfferService, useValue: { isOn: true } }];
  // The host takes its time, so that what was typed just before could still be kept meanwhile.
  const answers = {
    [send]: async (request: HttpRequest<unknown>) => {
      // Half a second is longer than the 300 ms pause of watchDetails, so a draft left running
      // would be posted during this wait.
      if ((request.body as { agree?: boolean }).agree) await new Promise((resolve) => setTimeout(resolve, 500));
      return host.answer(request);
    },
  } as Answers;
  return openScreen(`/rentals/${lease}/paid_service`, { feature, host, answers, providers });
}

it.each([
  ['2026-01-31', 'US', true],
  ['2026-02-01', 'US', false],
  ['2026-01-31', 'CA', false],
])('is offered on %s in %s: %s', (today, country, expected) => {
  // January 1 plus 30 days is January 31, the last day that counts. Canada is turned down even on
  // that day.
  expect(isMovingOffered('2026-01-01', country, today)).toBe(expected);
});

it('submits what was typed a moment ago, and nothing that was kept meanwhile comes after it', async () => {
  const screen = await open(LOFT);
  const type = async (label: string, text: string) => (await screen.get(InputHarness.with({ label }))).setValue(text);
  await screen.click('Get free quotes');
  // Neither opening the page nor this click may post anything.
  expect(screen.sent(send)).toEqual([]);
  await type('Zip code from which you move', '78704');
  await type('Zip code to which you move', '33130');
  // Quicker than a harness, which waits for whatever is under way.
  const input = document.querySelector<HTMLInputElement>('[data-test=zip-to] input')!;
  // Setting the value tells Angular nothing; the input event after it does.
  input.value = '33131';
  input.dispatchEvent(new Event('input', { bubbles: true }));
  document.querySelector<HTMLElement>('[data-test=submit]')!.click();
  await screen.texts('rental-paid-service');
  expect(screen.url).toBe(`/rentals/${LOFT}/view`);
  const sent = screen.sent(send) as { step: MoverStep; zip_to: string }[];
  // The last request has to be the submission, a draft would carry the step Details. It must hold
  // 33131, typed just before the click, and not the earlier 33130.
  expect([sent.at(-1)!.step, sent.at(-1)!.zip_to]).toEqual([MoverStep.ContactInformation, '33131']);
});

it('leads back to the rental where there is no offer', async () => {
  // The guard is satisfied here too, so the way back comes from the redirect that getMover sets.
  expect((await open(101)).url).toBe('/rentals/101/view');
});
