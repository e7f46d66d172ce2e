/*
 * Tests the two controls for typed texts through their shared harness, and the tag list directly
 * in the DOM. The first half sets up a small host component with a form control and compares its
 * value, its errors and the text left in the field. The second half draws a list whose host
 * records every output in one array, so that the tests can see what was told.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, type Type, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { TagBtnRemoveDirective } from './tag-btn-remove.directive';
import { TagControlGroupComponent } from './tag-control-group.component';
import { TagInputEmailComponent } from './tag-input-email.component';
import { TagListDirective } from './tag-list.directive';
import { TagRefDirective } from './tag-ref.directive';
import { TagDirective } from './tag.directive';
import { TagsHarness } from './testing/tags.harness';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, TagInputEmailComponent, ValidationFieldDirective],
  template: '<tag-input-email validationField [formControl]="control" />',
})
class TestEmailsComponent {
  readonly control = new FormControl<string[] | null>(['ann@demo.test']);
}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, TagControlGroupComponent],
  template: `
    <tag-control-group
      buttonLabel="Amenity"
      [formControl]="control"
      [inputValidationMessages]="{ notIncludedIn: 'Already there' }"
      [maxLength]="3"
    />
  `,
})
class TestAmenitiesComponent {
  readonly control = new FormControl<string[] | null>(['Sauna']);
}

/**
 * Both hosts name their form control alike, and the harness matches either control, so one set-up
 * serves both.
 */
async function setUp(page: Type<TestEmailsComponent | TestAmenitiesComponent>) {
  const fixture = TestBed.createComponent(page);
  const field = await TestbedHarnessEnvironment.loader(fixture).getHarness(TagsHarness);
  return { control: fixture.componentInstance.control, field };
}

it('a written list becomes the tags, and what is added joins them', async () => {
  const { control, field } = await setUp(TestEmailsComponent);
  expect([await field.tags(), await field.text()]).toEqual([['ann@demo.test'], '']);
  await field.add('ben@demo.test');
  expect(control.value).toEqual(['ann@demo.test', 'ben@demo.test']);
  await field.remove('ann@demo.test');
  expect([control.value, await field.tags()]).toEqual([['ben@demo.test'], ['ben@demo.test']]);
  // A reset writes null to the control, which has to show it as an empty list.
  control.reset();
  expect(await field.tags()).toEqual([]);
});

it('a pasted list is split, and its slips stay to be corrected', async () => {
  const { control, field } = await setUp(TestEmailsComponent);
  // Five entries hold four different ones. The address that is already a tag is dropped silently,
  // as the list has more than one entry; two are added, and "bad@" is refused and stays.
  await field.paste('ben@demo.test; ann@demo.test\ncarla@demo.test\r\nbad@, ben@demo.test\n');
  expect(control.value).toEqual(['ann@demo.test', 'ben@demo.test', 'carla@demo.test']);
  expect([await field.text(), control.valid, await field.errorText()]).toEqual(['bad@,', false, 'Email is not valid']);
  // Typing replaces the leftover, and the word still being typed isn't judged, so the control is
  // valid again.
  await field.type('dan@demo');
  expect(control.valid).toBe(true);
  await field.add('dan@demo.test');
  expect([control.value!.length, control.valid, await field.text()]).toEqual([4, true, '']);
});

it('an address with a slip stays apart from the next one', async () => {
  const { control, field } = await setUp(TestEmailsComponent);
  // The comma triggers the adding; the refused text comes back with its comma.
  await field.type('notmail,');
  // The text is now "notmail, ben@demo". The last word is spared as unfinished, but "notmail"
  // keeps the control invalid.
  await field.type(`${await field.text()} ben@demo`);
  expect([control.value, control.valid]).toEqual([['ann@demo.test'], false]);
  // The closing comma judges both entries: the address becomes a tag and only "notmail," remains.
  await field.type(`${await field.text()}.test,`);
  expect([control.value, await field.text(), control.valid]).toEqual([['ann@demo.test', 'ben@demo.test'], 'notmail,', false]);
});

it.each([
  ['a comma', (field: TagsHarness) => field.type('ben@demo.test,')],
  ['leaving the field', (field: TagsHarness) => field.type('ben@demo.test').then(() => field.leave())],
])('%s adds an address', async (_how, add) => {
  const { control, field } = await setUp(TestEmailsComponent);
  await add(field);
  expect(control.value).toEqual(['ann@demo.test', 'ben@demo.test']);
});

it('the same address is taken once', async () => {
  const { control, field } = await setUp(TestEmailsComponent);
  // A single entry that is already a tag isn't dropped as in a longer list, but refused with an
  // error and left in the field.
  await field.add('ann@demo.test');
  expect([control.value, control.errors]).toEqual([['ann@demo.test'], { notIncludedIn: { values: ['ann@demo.test'] } }]);
  // The same text still stands in the field, yet it is no duplicate any more once the tag is gone.
  await field.remove('ann@demo.test');
  expect([control.value, control.valid]).toEqual([[], true]);
});

it('words are added up to their limit, and none twice', async () => {
  const { control, field } = await setUp(TestAmenitiesComponent);
  await field.add('Sauna');
  expect(await field.errorText()).toBe('Already there');
  // Spaces don't separate here, so "Big pool" stays one entry. With Sauna, the first two reach the
  // limit of 3, and the third is refused.
  await field.add('Big pool, Gym, Cellar');
  expect([control.value, await field.text()]).toEqual([['Sauna', 'Big pool', 'Gym'], 'Cellar,']);
  expect(await field.errorText()).toBe('No more than 3 are allowed');
});

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TagBtnRemoveDirective, TagDirective, TagListDirective, TagRefDirective],
  template: `
    <tag-list
      [isDisabledAll]="isDisabled()"
      [isSelectedAll]="isSelected()"
      (isSelectedAllChange)="told.push(['selected', $event])"
      (tagChange)="told.push(['tags', $event])"
    >
      @for (key of keys(); track $index) {
        <tag *tagRef [key]="key" (click)="told.push('clicked')">{{ key }} <button tagBtnRemove title="Remove"></button></tag>
      }
    </tag-list>
  `,
})
class TestTagsComponent {
  readonly keys = signal([1, 2]);
  /**
   * Set from the start, so that the first drawing already tells of a selection.
   */
  readonly isSelected = signal<boolean | undefined>(true);
  readonly isDisabled = signal<boolean | undefined>(undefined);
  readonly told: unknown[] = [];
}

/**
 * The keys are set before the first change detection, because the list checks its tags as soon as
 * its content is there. The spread copies references, so the signals and the told array are those
 * of the running component.
 */
const drawTags = (keys: number[]) => {
  const fixture = TestBed.createComponent(TestTagsComponent);
  fixture.componentInstance.keys.set(keys);
  fixture.detectChanges();
  const tags = () => [...(fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('.m-tag')];
  return { ...fixture.componentInstance, fixture, tags };
};

it('a list tells when tags go, down to the last one', () => {
  const { fixture, tags, told } = drawTags([1, 2]);
  // The tags can be reached by keyboard because each has a remove button.
  expect(tags().every((tag) => tag.classList.contains('is-selected') && tag.tabIndex === 0)).toBe(true);
  // Emptying the array in place leaves the component writing to the same one. No 'tags' entry is
  // expected, as the first keys are told only with tagEmitInitValue.
  expect(told.splice(0)).toEqual([['selected', [1, 2]]]);
  for (const left of [[2], []]) {
    tags()[0]!.querySelector('button')!.click();
    fixture.detectChanges();
    // The common selection is told again for the tags that are left, so the array holds more than
    // this entry.
    expect(told.splice(0)).toContainEqual(['tags', left]);
  }
});

it('a list selects and disables all its tags, also those that come later', () => {
  const { fixture, tags, keys, isSelected, isDisabled } = drawTags([1]);
  isSelected.set(false);
  isDisabled.set(true);
  // The second tag is added together with the new states and must take them on like the first.
  keys.set([1, 2]);
  fixture.detectChanges();
  const states = tags().map((tag) => [tag.classList.contains('is-selected'), tag.tabIndex, tag.querySelector('button')!.disabled]);
  expect(states).toEqual([
    [false, -1, true],
    [false, -1, true],
  ]);
});

// An empty list fails when its content is ready, and a repeated key fails in the effect that
// checks the keys.
it.each([
  [[], 'tag-list: tag elements should be initialized'],
  [[1, 2, 1], 'Duplicate "key" attributes detected: [1]'],
])('a list with the keys %o is refused', (keys, message) => {
  expect(() => drawTags(keys)).toThrow(message);
});
