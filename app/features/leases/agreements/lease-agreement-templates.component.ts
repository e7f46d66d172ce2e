/*
 * Keeps the list of agreements in the form and the open tab in step. Templates that are chosen
 * become agreements in the form array, and removed ones leave it; after either, the open index is
 * set anew, since it counts positions and not agreements. The array is changed in place, so
 * signals derived from its value tell the view that something has happened.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { GroupType } from '@app/features/documents/template/api/document-template';
import type { TemplateInfo } from '@app/features/documents/template/shared/editor/document-editor.state';
import {
  DocumentSelectTemplateComponent,
  type SelectedTemplate,
} from '@app/features/documents/template/shared/select/document-select-template.component';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { TabDirective, TabsComponent } from '@app/ui/tabs/tabs.component';
import { LeaseActionService } from '../api/lease-action.service';
import { AgreementEditorComponent } from './agreement-editor.component';
import type { AgreementForm, LeaseAgreementForm } from './lease-agreement.form';

/** The agreements that are about to be sent, each behind a tab, and the templates of which more can be made. */
@Component({
  selector: 'lease-agreement-templates',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AgreementEditorComponent, DocumentSelectTemplateComponent, FilesComponent, LinkIconDirective, TabDirective, TabsComponent],
  templateUrl: './lease-agreement-templates.component.html',
  styles: `
    header {
      padding: var(--space-4) 0;
    }

    section {
      display: grid;
      gap: var(--space-3);
      margin-top: var(--space-5);
    }

    h2 {
      font-size: var(--text-md);
    }
  `,
})
export class LeaseAgreementTemplatesComponent {
  readonly form = input.required<LeaseAgreementForm>();
  readonly propertyId = input.required<number>();
  /** How many more the lease can have. */
  readonly limit = input.required<number>();
  readonly templateInfo = input.required<TemplateInfo>();
  readonly preview = output<AgreementForm>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Needed later, when a render callback is registered outside of the construction of the
   * component.
   */
  private readonly injector = inject(Injector);
  private readonly leaseActionService = inject(LeaseActionService);
  private readonly array = computed(() => this.form().agreements);
  private readonly values = controlValueSignal(this.array);

  protected readonly type = GroupType.AgreementTenant;
  /** Behind the agreements stands the choice of a further template. */
  protected readonly open = signal(0);
  /**
   * Reading the values makes this run again when the array changes. The copy is needed because the
   * array keeps the same list of controls, which a signal would take for unchanged.
   */
  protected readonly agreements = computed(() => this.values() && [...this.array().controls]);

  /**
   * The open tab is spelled out and the others show just their number: with index 0 open, the
   * first two read "Agreement 1" and "2". The non-breaking space keeps word and number on one
   * line.
   */
  protected labelOf(index: number): string {
    const number = index + 1;
    return index === this.open() ? $localize`Agreement\u00a0${number}:number:` : `\u00a0${number}`;
  }

  protected add(selected: SelectedTemplate | undefined): void {
    // The selection can be empty, and then the tabs stay as they are.
    if (!selected) return;
    this.form().add(selected.template);
    // Opens the last one: with three in the array, that is index 2. The focus can move there only
    // after the next render, when its editor exists.
    this.open.set(this.array().length - 1);
    // What was chosen from is gone.
    afterNextRender(() => this.host.querySelector<HTMLElement>('agreement-editor :is(h2, input)')?.focus(), { injector: this.injector });
  }

  protected async remove(index: number): Promise<void> {
    // Nothing is touched unless this is confirmed.
    if (!(await this.leaseActionService.deleteDocument())) return;
    this.array().removeAt(index);
    // Removing by code doesn't mark the array as changed, so it is done here.
    this.array().markAsDirty();
    // Goes to the one before: after removing index 2, index 1 opens. After the first it stays at
    // 0, which is the next agreement or, with none left, the choice of a template.
    this.open.set(Math.max(index - 1, 0));
  }
}
