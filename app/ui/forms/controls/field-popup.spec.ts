import { ChangeDetectionStrategy, Component, type TemplateRef, inject, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FieldPopup } from './field-popup';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<ng-template #list>A list</ng-template>',
  providers: [FieldPopup],
})
class TestFieldComponent {
  readonly popup = inject(FieldPopup);
  readonly list = viewChild.required<TemplateRef<unknown>>('list');
}

it('a popup follows its field when something above it grows, and is never higher than the room beside it', async () => {
  const fixture = TestBed.createComponent(TestFieldComponent);
  await fixture.whenStable();
  const field = fixture.nativeElement as HTMLElement;
  const place = vi.spyOn(field, 'getBoundingClientRect');
  const heightAt = async (top: number) => {
    place.mockReturnValue(new DOMRect(0, top, 300, 46));
    await new Promise((resolve) => setTimeout(resolve, 40));
    return parseInt(fixture.componentInstance.popup.element!.style.maxHeight, 10);
  };

  vi.stubGlobal('innerHeight', 600);
  fixture.componentInstance.popup.openAt(field, fixture.componentInstance.list());
  expect(await heightAt(100)).toBe(434);
  expect(await heightAt(124)).toBe(410);
  expect(await heightAt(400)).toBe(380);
  vi.unstubAllGlobals();
});
