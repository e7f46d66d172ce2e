/*
 * Opens a popup at a field whose rectangle is mocked, then changes that rectangle and waits for
 * the height limit to follow. The popup is told of no change, so what passes here is its own
 * watching of the field.
 */
import { ChangeDetectionStrategy, Component, type TemplateRef, inject, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FieldPopup } from './field-popup';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<ng-template #list>A list</ng-template>',
  providers: [FieldPopup],
})
class TestFieldComponent {
  /**
   * Provided by the component itself, so it is destroyed, and its overlay closed, together with
   * the fixture.
   */
  readonly popup = inject(FieldPopup);
  readonly list = viewChild.required<TemplateRef<unknown>>('list');
}

it('a popup follows its field when something above it grows, and is never higher than the room beside it', async () => {
  const fixture = TestBed.createComponent(TestFieldComponent);
  await fixture.whenStable();
  const field = fixture.nativeElement as HTMLElement;
  const place = vi.spyOn(field, 'getBoundingClientRect');
  // Waits, since the popup notices a new place only some time after it.
  const move = async (top: number, height: string) => {
    place.mockReturnValue(new DOMRect(0, top, 300, 46));
    await vi.waitFor(() => expect(fixture.componentInstance.popup.element!.style.maxHeight).toBe(height));
  };

  // Must stand before the popup opens, because the room below the field is counted from this
  // height.
  vi.stubGlobal('innerHeight', 600);
  fixture.componentInstance.popup.openAt(field, fixture.componentInstance.list());
  // The field ends at 146, which leaves 454 below; less the gap of 4 and twice the margin of 8,
  // that is 434.
  await move(100, '434px');
  await move(124, '410px');
  // Now the 400 above beat the 154 below, so the limit comes from the other side: 400 - 20 = 380.
  await move(400, '380px');
  vi.unstubAllGlobals();
});
