/*
 * Puts the people filter into a small page with a reactive form and checks both directions: clicks
 * on avatars reach the outer control, and a value set there shows in the filter.
 */
import { ChangeDetectionStrategy, Component, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { AvatarListFilterMainComponent } from './avatar-list-filter-main.component';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarListFilterMainComponent, ReactiveFormsModule],
  template: '<avatar-list-filter-main name="assignee" [formControl]="control" />',
})
class Page {
  readonly control = new FormControl<unknown>(null);
  readonly list = viewChild.required(AvatarListFilterMainComponent);
}

it('filters by people, and by nobody once the last one is unchosen', () => {
  const fixture = TestBed.createComponent(Page);
  fixture.detectChanges();
  const { control, list } = fixture.componentInstance;
  // The keys are the positions 0 to 4. Three people stand in front by default, so Dan and Eve are
  // in the menu. Ada has the key 0, which must count as a choice.
  list().setOptions(['Ada', 'Ben', 'Cleo', 'Dan', 'Eve'].map((name, key) => ({ key, name })));
  list().setIsLoading(false);
  fixture.detectChanges();
  const host: HTMLElement = fixture.nativeElement;
  const [ada, ben] = host.querySelectorAll<HTMLElement>('button[avatarBorder]');
  const values: unknown[] = [];
  control.valueChanges.subscribe((value) => values.push(value));
  for (const person of [ada!, ben!, ada!, ben!]) person.click();
  // Ada, then Ben are added, then Ada and Ben are taken away. The last click gives null, not [].
  expect(values).toEqual([[0], [0, 1], [1], null]);

  // Somebody from the menu.
  control.setValue([4]);
  fixture.detectChanges();
  // Key 4 is Eve: the menu is marked, and no avatar in front is.
  expect(host.querySelector('menu-trigger')!.outerHTML).toContain('active');
  expect(host.querySelectorAll('button.avatar-border.active')).toHaveLength(0);
});
