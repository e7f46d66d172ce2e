/*
 * Drives the agreement wizard of a lease as a user would, through clicks and rendered texts, with
 * a local host behind the screen. The tests get their screen from `open`, and those that need an
 * agreement in the wizard go on with `choose`. What was sent is checked twice where it matters: in
 * the recorded request, and in what the lease and the wizard show afterwards.
 */
import { HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import type { Feature } from '@app/core/portals/feature';
import { type LocalHost, localHost } from '@app/core/testing/local-host';
import { DocumentElementKey } from '@app/features/documents/template/api/document-element';
import { GroupType } from '@app/features/documents/template/api/document-template';
import { UsedTemplateService } from '@app/features/documents/template/api/used-template.service';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { leaseViewState } from '../shared/view/lease-view.states';
import '../view/lease-view.component';
import './lease-agreement-well-done-modal.component';
import { leaseAgreementState } from '../shared/lease-agreement.states';
import './lease-agreement-wizard.component';
import type { LeaseAgreementBody } from './lease-agreement.api';

/**
 * The abstract state can't be entered itself. It gives the states below it the `/users/tenants`
 * part of the address that `LEASE` begins with.
 */
const feature: Feature = {
  states: {
    landlord: [{ name: 'tenants', parent: 'app.root', url: '/users/tenants', abstract: true }, leaseViewState, leaseAgreementState],
  },
};
const features = [
  ...['accounting', 'agreements', 'contacts', 'documents', 'equipment', 'files', 'inspections', 'leases', 'properties'],
  ...['team', 'timeline'],
];
/** Bluebonnet House, of Claire and Henrik Dawson. */
const LEASE = '/users/tenants/244/leases/11601';

/**
 * A test that has to prepare data makes the host itself and hands it in; otherwise a new one is
 * made here, so tests share no data through it.
 */
async function open(path: string, hosted?: LocalHost) {
  // Has to stand before the screen opens, since components may create an observer while they
  // render. The stub never calls back, so no test can wait for a resize.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  return openScreen(path, { feature, host: hosted ?? (await localHost(features, 'pm')) });
}

async function choose(screen: Awaited<ReturnType<typeof open>>) {
  // Templates arrive after the screen has opened. Without this wait the query below could find no
  // input, and the `!` would only hide that from the compiler.
  await expect.poll(() => screen.texts('document-card')).not.toEqual([]);
  document.querySelector<HTMLElement>('document-select-template input')!.click();
  // Focus in the name field is the sign that the chosen template has become an agreement. While
  // nothing has focus the result is undefined, not true, and the poll goes on.
  await expect.poll(() => document.activeElement?.matches('[data-test=agreement-name]')).toBe(true);
}

it('sends a template to those who sign, who can be seen on the lease until it is cancelled', async () => {
  const host = await localHost(features, 'pm');
  const signature = { initials: 'MR', is_draw: false, confirm_name: 'Marcus Reed' };
  // Stored before the screen opens, so that the landlord already has a signature when "Send" is
  // clicked.
  await host.answer(new HttpRequest('POST', 'http://api.test/landlord/settings/signature', signature));
  const screen = await open(`${LEASE}/agreement`, host);
  await choose(screen);
  await screen.click('Continue');
  // A blank place is announced but doesn't hold the agreement back: the next click sends it.
  expect(await screen.texts('[data-test=blank] explanation-message-description')).toEqual(['Security deposit']);
  await screen.click('Send');
  await expect.poll(() => screen.url).toBe(LEASE);
  expect((await screen.texts('[data-test=description]'))[0]).toContain('You have sent an invitation to sign');
  const [{ agreements, signers }] = screen.sent('PUT /leases/agreements/11601') as [LeaseAgreementBody];
  expect(agreements[0]!.files).toHaveLength(1);
  const signatures = agreements[0]!.elements!.filter(({ field_key }) => field_key === DocumentElementKey.Signature);
  // The signers must match in number and order. For the signature fields it is enough that both
  // tenants have one, in whatever order.
  expect([signers, signatures.map(({ assignee_id }) => assignee_id)]).toEqual([[244, 245], expect.arrayContaining([244, 245])]);

  // Opened again, the wizard begins with the agreement just sent, because nobody has signed it
  // yet.
  await screen.goTo(`${LEASE}/agreement`);
  expect(await screen.texts('[data-test=agreement-name]')).toEqual([agreements[0]!.name]);
  await screen.goTo(`${LEASE}?tab=agreement`);
  expect(await screen.texts('[data-test=signer]')).toEqual(['Claire Dawson Waiting for signature', 'Henrik Dawson Waiting for signature']);
  await screen.click('Cancel agreements');
  await (await screen.get(ConfirmHarness)).confirm();
  await expect.poll(() => screen.texts('[data-test=agreement]')).toEqual([]);
});

it('begins with a template that was taken with "Use", once', async () => {
  const host = await localHost(features, 'pm');
  const used = `${LEASE}/agreement?is_template_used=true`;
  const screen = await open(used, host);
  // The query parameter alone brings no agreement, as long as no template is kept.
  expect(await screen.texts('[data-test=agreement-name]')).toEqual([]);
  const template = { id: 101, group: { name: 'Our lease', type: GroupType.AgreementTenant }, content: '<p>Rent</p>' };
  const usedTemplateService = TestBed.inject(UsedTemplateService);
  await usedTemplateService.keep(template);
  // Asking for another type gives nothing and must not use up the kept template: the first round
  // of the loop still expects it.
  expect(await usedTemplateService.take(GroupType.NoticeTenant)).toBeUndefined();
  // The first visit finds "Our lease", the second nothing. Going to the lease in between leaves
  // the wizard, so that it has to be opened anew.
  for (const names of [['Our lease'], []]) {
    await screen.goTo(LEASE);
    await screen.goTo(used);
    expect(await screen.texts('[data-test=agreement-name]')).toEqual(names);
  }
});

it('has nothing to send once the only agreement is removed', async () => {
  const screen = await open(`${LEASE}/agreement`);
  await choose(screen);
  await screen.click('Remove');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await screen.texts('[data-test=agreement-name]')).toEqual([]);
  expect([...document.querySelectorAll('button')].find(({ textContent }) => textContent?.trim() === 'Continue')!.disabled).toBe(true);
});

it('opens no wizard for a lease that has ended', async () => {
  const screen = await open('/users/tenants/254/leases/90004/agreement');
  // The selector matches the placeholder and the wizard alike, so a single text proves both that
  // the one is there and that the other is not.
  expect(await screen.texts('placeholder-title, ks-wizard-layout')).toEqual(['No more agreements can be sent']);
});
