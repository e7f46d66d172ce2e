/*
 * Follows the notice on a finished import from the socket event to the page that lists the rows
 * left out. The socket is replaced by a stub, while the states, the notice service and the
 * component are the real ones.
 */
import { TestBed } from '@angular/core/testing';
import type { Feature } from '@app/core/portals/feature';
import { SocketService } from '@app/core/realtime/socket.service';
import { ImportEvent } from '@app/ui/import/import-record';
import { openScreen } from '@app/ui/testing/open-screen';
import { of } from 'rxjs';
import { ImportEntity } from './api/import-entity';
import './contact-import.component';
import { contactImportStates } from './contact-import.states';
import { ImportNoticeService } from './import-notice.service';

/**
 * The states of the import need a parent named `tenants`, which is abstract as nothing is shown
 * there.
 */
const feature: Feature = {
  states: {
    landlord: [
      { name: 'tenants', parent: 'app.root', url: '/users/tenants', abstract: true },
      ...contactImportStates('tenants', ImportEntity.Tenants),
    ],
  },
};

it('tells whoever has gone elsewhere how an import has ended, and which rows are missing', async () => {
  const screen = await openScreen('/users/tenants/import', { feature });
  const progress = { type: 'tenants', percent: 100, started: true, left_out: [4, 7] };
  const personal = vi.spyOn(TestBed.inject(SocketService), 'personal');
  // `of` emits as soon as it is subscribed to, so each `listen` below brings the progress once.
  // Other events complete without a value.
  personal.mockImplementation((event) => of(...(event === ImportEvent.Progress ? [progress] : [])) as never);
  TestBed.inject(ImportNoticeService).listen();
  // On the page of the import itself there is no notice.
  expect(await screen.notices()).toEqual([]);

  // The same event, heard from elsewhere, now gives a warning because of rows 4 and 7.
  await screen.goTo('/elsewhere');
  TestBed.inject(ImportNoticeService).listen();
  expect((await screen.notices()).join()).toContain('some rows could not be taken over');
  await screen.click('Show');
  expect(await screen.texts('[data-test=left-out]')).toEqual(['These rows of the file could not be taken over: 4, 7.']);
});
