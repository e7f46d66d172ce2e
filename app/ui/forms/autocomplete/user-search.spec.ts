/*
 * Runs the user search inside a small page, with the server replaced by a stub. The lookup of a
 * name answers only when a test emits on `named`, so each test decides whether the name comes in
 * time, late or not at all. The search finds the same one user whatever is typed, which leaves the
 * matching on blur to the component.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { UserApi } from '@app/core/user/user.api';
import { Subject } from 'rxjs';
import { FileUrlService } from '../../services/media/file-url.service';
import { UserSearchHarness } from './testing/user-search.harness';
import { UserSearchComponent } from './user-search.component';

@Component({
  selector: 'page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, UserSearchComponent],
  template: '<user-search [formControl]="user" />',
})
class PageComponent {
  /**
   * Starts with an id, so the first rendering already asks for a name.
   */
  readonly user = new FormControl<string | null>('7');
}

const ann = { id: '3', name: 'Ann Lee', email: 'ann@demo.test' };

async function setUp() {
  const named = new Subject<{ name: string }>();
  const userApi = { getItem: () => named, getList: () => Promise.resolve({ list: [ann] }) };
  TestBed.configureTestingModule({
    providers: [
      { provide: UserApi, useValue: userApi },
      { provide: FileUrlService, useValue: { getImageUrl: (path: string) => path } },
    ],
  });
  const fixture = TestBed.createComponent(PageComponent);
  const field = await TestbedHarnessEnvironment.loader(fixture).getHarness(UserSearchHarness);
  return { field, named, user: fixture.componentInstance.user };
}

it('shows the name of the user whose id the form holds, and gives it the id of the one that is chosen', async () => {
  const { field, named, user } = await setUp();
  // A `Subject` keeps nothing for later subscribers, so this has to come after `setUp`, by which
  // time the field is rendered and listening.
  named.next({ name: 'Ben Kowalski' });
  expect(await field.value()).toBe('Ben Kowalski');
  await field.type('ann');
  // Typing alone takes the id '7' away from the form. The name and address run together because
  // the harness reads the item's text without a gap.
  expect([user.value, await field.suggestions()]).toEqual([null, ['Ann Leeann@demo.test']]);
  await field.choose(0);
  expect([user.value, await field.value()]).toEqual(['3', 'Ann Lee']);
});

it('a name that comes late does not return, and a text without a choice does not stay', async () => {
  const { field, named, user } = await setUp();
  user.setValue(null);
  // The form has been emptied by now, so a lookup that was still listening would show this name.
  named.next({ name: 'Ben Kowalski' });
  expect(await field.value()).toBe('');
  // Only the beginning of the name, which does not count as written in full.
  await field.type('ann');
  await field.leave();
  expect([user.value, await field.value()]).toEqual([null, '']);
});

// One text differs in case and the other has a space at its end: both are evened out before they
// are compared.
it.each(['ann lee', 'ann@demo.test '])('takes "%s" for the user who is named so', async (text) => {
  const { field, user } = await setUp();
  await field.type(text);
  await field.leave();
  expect([user.value, await field.value()]).toEqual(['3', 'Ann Lee']);
});
