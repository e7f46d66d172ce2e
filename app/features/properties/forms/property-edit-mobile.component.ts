/*
 * Lists parts of a form as rows and, on a click, opens the dialog of that part and puts the result
 * into its form. Each part brings its own form and open function, so the component needs to know
 * nothing about the dialogs. The helpers below build summaries and parts for callers.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { pluralForm } from '@app/ui/services/text/plural-form';
import { PropertyEditMobileButtonComponent } from './property-edit-mobile-button.component';

/** A part of a form that phones show in a dialog. */
export interface FormPart {
  icon: string;
  heading: string;
  /** What is there, in a few words. */
  summary: string;
  isEmpty?: boolean;
  /** Takes what the dialog gives. */
  form: FormGroup;
  /** Resolves with nothing when the dialog is dismissed. */
  open: () => Promise<object | undefined>;
  /**
   * Also the key by which the template tracks rows, so it has to be unique within the list.
   */
  test: string;
}

@Component({
  selector: 'property-edit-mobile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormSectionComponent, PropertyEditMobileButtonComponent],
  template: `
    <form-section>
      @for (part of parts(); track part.test) {
        <property-edit-mobile-button
          [attr.data-test]="part.test"
          [heading]="part.heading"
          [icon]="part.icon"
          [isEmpty]="part.isEmpty"
          (click)="edit(part)"
          >{{ part.summary }}</property-edit-mobile-button
        >
      }
    </form-section>
  `,
})
export class PropertyEditMobileComponent {
  readonly parts = input.required<readonly FormPart[]>();

  protected async edit({ form, open }: FormPart): Promise<void> {
    const entered = await open();
    // A dismissed dialog leaves the form as it was and does not make it dirty.
    if (!entered) return;
    // Keys that the dialog did not give keep their values.
    form.patchValue(entered);
    // Values set from code don't make a form dirty, so it is marked by hand.
    form.markAsDirty();
  }
}

/**
 * A missing list flattens to a single undefined, which the filter drops: chosen([1, 2], undefined)
 * counts 2.
 */
export const chosen = (...lists: (readonly unknown[] | undefined)[]): Pick<FormPart, 'summary' | 'isEmpty'> => {
  const count = lists.flat().filter((item) => item !== undefined).length;
  return { summary: count ? $localize`${count}:count: chosen` : $localize`None yet`, isEmpty: !count };
};

/**
 * Counts the files at the time of the call, so the part has to be built again after they change.
 */
export const attachments = (form: FormGroup, files: readonly unknown[], open: FormPart['open']): FormPart => ({
  icon: 'ri-attachment-2',
  heading: $localize`Attachments`,
  summary: files.length
    ? pluralForm(files.length, { single: $localize`1 file`, plural: $localize`${files.length}:count: files` })
    : $localize`None yet`,
  isEmpty: !files.length,
  form,
  open,
  test: 'attachments',
});
