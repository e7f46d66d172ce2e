/*
 * Edits the templates of an agreement, each in its own tab, with a text that is loaded when a
 * template is picked and can then be changed. The rows live in the form that is passed in; this
 * component adds which tab is open and which texts are still loading. Those loads are kept per
 * row, so choosing again or removing a row can stop the right one.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { FileOther } from '@app/ui/services/media/file-other';
import { TabDirective, TabsComponent } from '@app/ui/tabs/tabs.component';
import { type Subscription, catchError, map, of } from 'rxjs';
import { OwnerAgreementApi, OwnerAgreementApiConfig } from '../api/owner-agreement.api';
import type { OwnerAgreementTemplateForm, TemplateRow } from './owner-agreement.form';

/** The texts that the owners sign, and what is attached to them. */
@Component({
  selector: 'owner-agreement-template',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkIconDirective, PicklineFormsModule, TabDirective, TabsComponent, UploadFilesComponent, VellumEditorComponent],
  templateUrl: './owner-agreement-template.component.html',
  styles: `
    .tools {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-4) 0;
    }

    pickline-select {
      flex: 1 1 240px;
    }

    @media (max-width: 767.98px) {
      pickline-select {
        flex-basis: 100%;
      }
    }

    upload-files,
    .add {
      margin-top: var(--space-4);
    }

    .missing {
      margin: 0 0 var(--space-3);
      color: var(--danger);
    }
  `,
})
export class OwnerAgreementTemplateComponent {
  readonly agreementId = input.required<number>();
  readonly form = input.required<OwnerAgreementTemplateForm>();
  readonly isIncomplete = input.required<boolean>();

  private readonly destroyRef = inject(DestroyRef);
  private readonly ownerAgreementApi = inject(OwnerAgreementApi);
  private readonly waitingService = inject(WaitingService);
  /**
   * Keyed by the row and not by its index, because indexes shift when a row is removed.
   */
  private readonly filling = new Map<TemplateRow, Subscription>();

  protected readonly fileType = FileOther.OwnerAgreementFile;
  protected readonly open = signal(0);
  /**
   * If the list cannot be loaded, the select stays empty and the step still works.
   */
  protected readonly options = toSignal(
    this.ownerAgreementApi.getTemplates().pipe(
      map(({ list }) => list),
      catchError(() => of([])),
    ),
    { initialValue: [] },
  );
  private readonly values = controlValueSignal(this.form);
  /**
   * Reading the values makes this run again after each change of the form. The copy matters too:
   * the form changes its array of controls in place, and a signal that returned the same array
   * would not report a change.
   */
  protected readonly rows = computed(() => this.values() && [...this.form().controls.agreements.controls]);

  protected labelOf(index: number): string {
    return $localize`Template ${index + 1}:number:`;
  }

  protected isUnfinished({ value: { template, text } }: TemplateRow): boolean {
    return !template || !text;
  }

  /** Of two that are chosen quickly, the last one counts. */
  protected fill(row: TemplateRow, template: number | null): void {
    // Comes before the check for an empty choice, so clearing the template also stops a text that
    // is on its way.
    this.filling.get(row)?.unsubscribe();
    if (!template) return;
    // A text that fails to load resets the choice, so the row does not name a template whose text
    // never came. The destroy reference is passed in because this runs outside the injection
    // context.
    const filling = this.ownerAgreementApi
      .getTemplate(this.agreementId(), template)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({ next: ({ agreement }) => row.controls.text.setValue(agreement), error: () => row.controls.template.reset() });
    this.filling.set(row, filling);
  }

  protected preview({ value: { template, text } }: TemplateRow): void {
    void this.waitingService.preview(OwnerAgreementApiConfig.PREVIEW(this.agreementId()), { agreement: text, agreement_id: template });
  }

  protected add(): void {
    this.form().addTemplate();
    // Opens the last row: with three rows that is index 2.
    this.open.set(this.form().controls.agreements.length - 1);
  }

  protected remove(index: number): void {
    const { agreements } = this.form().controls;
    // Must come before the removal, after which the index points to another row. Otherwise a late
    // answer would still write to the removed one.
    this.filling.get(agreements.at(index))?.unsubscribe();
    agreements.removeAt(index);
    agreements.markAsDirty();
    // Opens the row before the removed one: removing 2 opens 1, and removing 0 stays at 0.
    this.open.set(Math.max(index - 1, 0));
  }
}
