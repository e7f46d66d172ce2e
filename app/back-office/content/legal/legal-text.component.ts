/*
 * Loads one legal text, lets it be edited and saves it. The route's data says which text it is,
 * and that choice picks the API used for both loading and saving. A successful save puts the
 * server's answer in place of the loaded record; a refusal is shown below the editor, and other
 * errors go to the common handler.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { OutsideRefusal } from '@app/core/http/error-body';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { HomeRoute } from '@app/core/links/home-route';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { WayBack } from '@app/core/router/way-back';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { NotifyService } from '@app/ui/notify/notify.service';
import { PolicyEditorComponent } from '@app/ui/panels/policy-editor.component';
import { type LegalPage, legalApis } from '../api/legal.api';
import { keepRefusal } from '../shared/keep-refusal';

/** A legal text of the chosen organization. */
@Component({
  selector: 'legal-text',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, FailurePlaceholderComponent, PolicyEditorComponent],
  template: `
    @if (item.error()) {
      <failure-placeholder (retry)="item.reload()" />
    } @else if (item.value(); as legal) {
      <policy-editor
        [attr.data-test]="page.page === 'terms' ? 'terms-and-conditions' : page.page"
        [text]="legal.text1"
        [title]="page.title"
        (cancel)="wayBack.go(home)"
        (update)="save($event)"
      />
      @if (refusal(); as refusal) {
        <explanation-message data-test="refusal" role="alert" type="warning">{{ refusal }}</explanation-message>
      }
    } @else {
      <div aria-busy="true" class="skeleton-animation"></div>
    }
  `,
  styles: `
    explanation-message {
      margin-top: var(--space-4);
    }

    .skeleton-animation {
      height: 420px;
      border-radius: var(--radius);
    }
  `,
})
export class LegalTextComponent {
  private readonly notifyService = inject(NotifyService);

  protected readonly home = HomeRoute.Main;
  /**
   * The route has to provide this under legal: the fields and the constructor below read it
   * without a check.
   */
  protected readonly page = inject(HybridActivatedRoute).snapshot.data['legal'] as { page: LegalPage; title: string; crumb: string };
  protected readonly wayBack = inject(WayBack);
  /**
   * Depends on page, so it must stay below it.
   */
  private readonly api = inject(legalApis[this.page.page]);
  protected readonly item = rxResource({ stream: () => this.api.getItem() });

  /** Somebody else has changed it meanwhile. */
  protected readonly refusal = signal('');
  /**
   * A plain field is enough, as the template doesn't read it.
   */
  private isSaving = false;

  constructor() {
    inject(BreadcrumbService).addCrumb(this.page.crumb);
  }

  /** What is typed stays in the editor when it can't be saved. */
  protected async save(text1: string): Promise<void> {
    // A second save during the first is dropped, not queued. It would start from the same loaded
    // record as the one under way.
    if (this.isSaving) return;
    this.isSaving = true;
    // Takes away the message of an earlier attempt before the new one starts.
    this.refusal.set('');
    try {
      // The whole loaded record goes back with just the text replaced. Setting the answer as the
      // new value means that the next save starts from what the server last returned. The value is
      // there, because the editor that calls save is shown only when it is. If the update fails,
      // the item isn't set.
      this.item.set(await this.api.update({ ...this.item.value()!, text1 }).catch(keepRefusal));
      this.notifyService.success($localize`Changes have been saved`);
    } catch (error) {
      // A refusal carries a message for the reader, so it stays on the page.
      if (error instanceof OutsideRefusal) this.refusal.set(error.message);
      else ignoreFailedRequest(error);
    } finally {
      // Runs after a failure too, or no further save would be possible.
      this.isSaving = false;
    }
  }
}
