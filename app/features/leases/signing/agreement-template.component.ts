/*
 * Shows the agreements of a lease as tabs and decides whether the tenant may go on from them. The
 * parent owns the documents and the typed values: they come in through inputs, and typing or
 * signing goes back out through outputs. Kept here is only how far the tenant has got: which
 * agreement is open, which were looked at and which attachments were confirmed, all by index.
 * `validateElements`, called by the parent at the end of the step, weighs these against the
 * missing fields and leads to what still waits.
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
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { FormsModule } from '@angular/forms';
import type { DocumentElement } from '@app/features/documents/template/api/document-element';
import { GroupType } from '@app/features/documents/template/api/document-template';
import type { DocumentReader } from '@app/features/documents/template/shared/editor/document-editor.service';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { TabActionDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import type { TenantAgreement } from '../api/lease-agreement';
import { leadToField } from './lead-to-field';
import { SentDocumentComponent } from './sent-document.component';

/** The agreements of a lease, which a tenant reads and fills in. */
@Component({
  selector: 'agreement-template',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlCheckboxComponent,
    ExplanationMessageComponent,
    FilesComponent,
    FormsModule,
    SentDocumentComponent,
    TabActionDirective,
    TabsComponent,
  ],
  template: `
    <tabs (tabChange)="open($event)">
      @for (agreement of agreements(); track agreement.id; let index = $index) {
        <button tabAction type="button" [attr.data-po]="'tab-item-' + index" [isActive]="index === current()" [key]="index">
          @if (viewed().has(index)) {
            @let isCompleted = !missing()[index]!.length && isReviewed(agreement, index);
            <i
              aria-hidden="true"
              [class]="isCompleted ? 'ri-checkbox-circle-fill' : 'ri-checkbox-blank-circle-line'"
              [class.is-completed]="isCompleted"
            ></i>
          }
          {{ agreement.name }}
        </button>
      }
    </tabs>
    @for (agreement of agreements(); track agreement.id; let index = $index) {
      <section
        [attr.data-po]="'template-' + index"
        [attr.data-test]="index === current() ? 'shown' : 'hidden'"
        [class.pdf-viewer-active]="index === current()"
        [hidden]="index !== current()"
      >
        @if (isTried()) {
          @let count = missing()[index]!.length;
          <!-- It stays once all is filled in: the button below would move away under the mouse. -->
          <explanation-message i18n role="status" [type]="count ? 'error' : 'success'">
            {count, plural,
              =0 {All of your fields are filled in.}
              =1 {One of your fields is still empty.}
              other {{{ count }} of your fields are still empty.}
            }
          </explanation-message>
        }
        @if (viewed().has(index)) {
          <sent-document
            [document]="agreement"
            [page]="page()"
            [reader]="reader()"
            [type]="type"
            (addSignature)="addSignature.emit()"
            (inputBlur)="inputBlur.emit([$event, index])"
          />
          @if (agreement.files.length) {
            <div class="attachments" data-test="attachments">
              <h2 i18n>Attachments</h2>
              <files [files]="agreement.files" />
              @if (agreement.can_review_files) {
                <control-checkbox isBoolean [ngModel]="reviewed().has(index)" (ngModelChange)="review(index, $event)">
                  <ng-container i18n>I have read all attachments.</ng-container>
                </control-checkbox>
                @if (isTried() && !isReviewed(agreement, index)) {
                  <p class="error" i18n role="status">Please read them, and confirm it.</p>
                }
              }
            </div>
          }
        }
      </section>
    }
  `,
  styles: `
    tabs {
      --tabs-inset: 0;
    }

    .is-completed {
      color: var(--brand);
    }

    explanation-message {
      margin: var(--space-4) 0;
    }

    .attachments {
      display: grid;
      gap: var(--space-3);
      padding: var(--space-4) 0;
      border-top: 1px solid var(--line);
    }

    h2 {
      font-size: var(--text-md);
    }

    .error {
      margin: 0;
      color: var(--danger-ink);
    }
  `,
})
export class AgreementTemplateComponent {
  /**
   * The parent builds a new array whenever a value is filled in, so a new array alone doesn't mean
   * that the landlord has sent something else.
   */
  readonly agreements = input.required<readonly TenantAgreement[]>();
  readonly reader = input.required<DocumentReader>();
  /** The fields that wait in each. */
  readonly missing = input.required<readonly (readonly DocumentElement[])[]>();
  /**
   * Asks the parent for a signature. It comes back through `reader`, and the fields it settles
   * leave `missing`.
   */
  readonly addSignature = output<void>();
  /** With what was typed, and in which of them. */
  readonly inputBlur = output<[DocumentElement, number]>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  /** What is sent anew is read anew. */
  private readonly version = computed(() =>
    this.agreements()
      .map(({ id, updated_at }) => `${id} ${updated_at}`)
      .join(),
  );
  /**
   * Follows the text of `version` instead of the array: typing changes the array but not the text,
   * so the open tab stays. When a reload turns `1 first` into `1 second`, the tenant is back at
   * the first agreement.
   */
  protected readonly current = linkedSignal({ source: this.version, computation: () => 0 });
  /**
   * The first agreement is open from the start, so it counts as looked at. A document is rendered
   * only once its index is in here, and is then merely hidden when another tab opens, so switching
   * tabs doesn't build it again.
   */
  protected readonly viewed = linkedSignal<string, ReadonlySet<number>>({ source: this.version, computation: () => new Set([0]) });
  /** Of which the attachments are read, as far as that has to be confirmed. */
  protected readonly reviewed = linkedSignal<string, ReadonlySet<number>>({ source: this.version, computation: () => new Set() });
  /**
   * Until the tenant has tried to go on, nothing is marked as missing.
   */
  protected readonly isTried = signal(false);
  protected readonly type = GroupType.AgreementTenant;
  /** Of the first field that waits. */
  protected readonly page = signal(1);

  /** Leads to the first agreement that lacks something, or wasn't looked at yet. */
  validateElements(missing: readonly (readonly DocumentElement[])[]): boolean {
    // The missing fields come as an argument because the input of the same name is updated only by
    // the next change detection, and may lack what was typed last. An agreement waits if it has an
    // empty field, was never opened, or has attachments left to confirm.
    const waits = this.agreements().map(
      (agreement, index) => missing[index]!.length > 0 || !this.viewed().has(index) || !this.isReviewed(agreement, index),
    );
    // An agreement that just wasn't opened yet is no mistake of the tenant, so moving on to it
    // brings up no messages. With two agreements without fields or attachments, the first call
    // gives `[false, true]`, opens index 1 and returns false, and the second call returns true.
    if (waits[this.current()] || missing.some(({ length }) => length)) this.isTried.set(true);
    // The open agreement comes first even if an earlier one waits too, so the tenant isn't taken
    // away from what is on the screen. Otherwise it is the first that waits, or -1 if none does.
    const waiting = waits[this.current()] ? this.current() : waits.indexOf(true);
    if (waiting < 0) return true;
    this.open(waiting);
    // There may be no such field, when only the attachments or the first look are outstanding. The
    // page is then 1 and the token undefined.
    const [first] = missing[waiting]!;
    this.page.set(first?.page_number ?? 1);
    // The section found by `:not([hidden])` is the newly opened one only after rendering, since
    // `open` has just changed signals. The injector is passed because this runs outside an
    // injection context.
    afterNextRender(
      { read: () => leadToField(this.host.querySelector('section:not([hidden])')!, first?.token) },
      { injector: this.injector },
    );
    return false;
  }

  /**
   * With files that need no confirmation, or with a confirmation asked for but no files, there is
   * nothing to tick and the agreement counts as reviewed.
   */
  protected isReviewed({ can_review_files, files }: TenantAgreement, index: number): boolean {
    return !can_review_files || !files.length || this.reviewed().has(index);
  }

  /**
   * A new set is made each time, because a signal compares by identity and wouldn't report a
   * change within the same set. Unticking takes the index out again, so the agreement waits once
   * more.
   */
  protected review(index: number, isRead: boolean): void {
    this.reviewed.update((reviewed) => new Set(isRead ? [...reviewed, index] : [...reviewed].filter((each) => each !== index)));
  }

  /**
   * Called for a click on a tab, where the value is the `key` of the button and thus the index,
   * and by `validateElements`. Looking at an agreement can't be undone except by a new `version`.
   */
  protected open(index: unknown): void {
    this.current.set(index as number);
    this.viewed.update((viewed) => new Set(viewed).add(index as number));
  }
}
