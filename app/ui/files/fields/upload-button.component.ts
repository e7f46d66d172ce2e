/*
 * Uploads several files into a form control, from a button or from a drop zone around it. The
 * field's value, the control and the `files$` of the group, if there is one, are kept equal.
 * Changes pass through the control: `change` writes to it, and its `valueChanges` updates the
 * other two. Comparing the arrays by identity stops a change from going round in circles.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type TemplateRef,
  booleanAttribute,
  contentChild,
  effect,
  inject,
  input,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { startWith } from 'rxjs';
import { FileSelectDirective } from '../engine/file-select.directive';
import { MultipleUploadBase } from './multiple-upload-base';
import { UploadGroupDirective } from './upload-group.directive';
import { UploadZoneComponent } from './upload-zone.component';

/** Takes files for a control of the form around it, and shares them with its `uploadGroup`, whose list shows them. */
@Component({
  selector: 'upload-button',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FileSelectDirective, NgTemplateOutlet, UploadZoneComponent],
  host: { '(click)': 'openFromButton($event)' },
  template: `
    @if (withDropZone()) {
      <upload-zone [field]="$any(this)"><ng-container [ngTemplateOutlet]="customButton() ?? standard" /></upload-zone>
    } @else {
      <input
        class="visually-hidden"
        gen2File2Select
        [accept]="acceptExtensions()"
        [attr.data-test]="name() || null"
        [attr.name]="name() || null"
        [disabled]="isDisabled() || !isShowUploadZone()"
        [id]="inputId"
        [multiple]="isMultiple"
        [uploader]="uploader"
        (click)="choose($event)"
      />
      <label [class.disabled]="isDisabled() || !isShowUploadZone()" [class.required]="required" [for]="inputId">
        <ng-container [ngTemplateOutlet]="customButton() ?? standard" />
      </label>
    }
    <ng-template #standard>
      <span class="m-button transparent neutral ri-upload-2-line" i18n>Upload</span>
    </ng-template>
  `,
  styles: `
    :host {
      display: inline-block;
      position: relative;
    }

    label {
      display: block;
      border-radius: var(--radius);
      cursor: pointer;

      &.disabled {
        opacity: 0.5;
        pointer-events: none;
      }
    }

    :focus-visible + label {
      box-shadow: var(--focus-ring);
    }
  `,
})
export class UploadButtonComponent extends MultipleUploadBase {
  readonly galleryControlName = input.required<string>();
  readonly parentFormGroup = input.required<FormGroup>();
  readonly withDropZone = input(false, { transform: booleanAttribute });
  readonly isDisabledInput = input(false, { transform: booleanAttribute, alias: 'disabled' });

  protected readonly customButton = contentChild<TemplateRef<unknown>>('customButton');
  /**
   * Null outside an `uploadGroup`, in which case the button serves its control alone.
   */
  private readonly group = inject(UploadGroupDirective, { optional: true });
  private readonly destroyRef = inject(DestroyRef);

  constructor() {
    super();
    // Copies the input into the `isDisabled` signal of the field, at the start and whenever it
    // changes.
    effect(() => this.isDisabled.set(this.isDisabledInput()));
  }

  /**
   * The required inputs can't be read in the constructor, so the control is looked up here. The
   * form must already have a control of that name.
   */
  override ngOnInit(): void {
    super.ngOnInit();
    this.group?.bind(this.uploader);
    const control = this.parentFormGroup().get(this.galleryControlName())!;
    // Whoever changes one of them, the field, its control and the list of the group hold the same.
    control.valueChanges.pipe(startWith(control.value), takeUntilDestroyed(this.destroyRef)).subscribe((files) => {
      this.value.set(files ?? []);
      // When the change came from the group, it holds this very array already and isn't told
      // again. A null from the control reaches it as an empty list.
      if (this.group && this.group.files$.value !== files) this.group.files$.next(files ?? []);
    });
    // Subscribed after the control, whose value is emitted at once by `startWith`, so at the start
    // the control wins over what the group held.
    this.group?.files$.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((files) => {
      // Two empty lists count as equal, even if one is null. Otherwise a control holding null
      // would get `[]` and be marked as touched and dirty as soon as the field starts.
      if (files !== control.value && (files.length || control.value?.length)) this.change(files);
    });
  }

  /**
   * Writes only to the control, and the subscription in `ngOnInit` brings the value back to the
   * field. The marks are set first, so listeners of the value find the control touched and dirty
   * already.
   */
  override change(files: readonly StoredFile[] | null): void {
    const control = this.parentFormGroup().get(this.galleryControlName())!;
    control.markAsTouched();
    control.markAsDirty();
    control.setValue(files);
  }

  /** A label passes no click on from a button inside it. */
  protected openFromButton(event: Event): void {
    // `closest` also finds the button when its icon was clicked. Elsewhere on the label the
    // browser opens the input by itself.
    if ((event.target as Element).closest('label button')) this.uploaderClick();
  }
}
