/*
 * Shows one form as it reads in one state and lets the user switch that state. The state lives in
 * the address: a choice in the select goes to the router, the changed parameter reloads the page,
 * and load finds the matching document. At its end load writes the options and the select back
 * without an event, which keeps the circle from starting again.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import { skip } from 'rxjs';
import { DocumentActionService } from '../actions/document-action.service';
import { DocumentRoute } from '../api/document-route';
import type { DocumentTemplate } from '../api/document-template';
import { DocumentApi } from '../api/document.api';
import { TemplatePreviewComponent } from '../shared/preview/template-preview.component';
import { DocumentViewDetailsComponent } from '../view/document-view-details.component';
import { ALL_STATES, displayOptions, keyOf } from './display-options';

/** A form of the service, as it reads in one state. Another one is chosen in place. */
@Component({
  selector: 'document-system-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TemplatePreviewComponent, DocumentViewDetailsComponent, PicklineSelectComponent, ReactiveFormsModule, ViewPageModule],
  template: `
    <view-page>
      <ng-template let-template [viewSide]="page">
        <document-view-details isSystem [item]="template" />
        <pickline-select data-test="display" i18n-label label="Display" name="state" [formControl]="state" [options]="options()" />
      </ng-template>
      <ng-template i18n-tab tab="Text" tabKey="text">
        @if (page.record(); as template) {
          <template-preview [item]="template" />
          @if (template.disclaimer) {
            <p class="disclaimer" data-test="disclaimer">{{ template.disclaimer }}</p>
          }
        }
      </ng-template>
    </view-page>
  `,
  styles: `
    pickline-select {
      margin: 0 var(--space-5) var(--space-5);
    }

    .disclaimer {
      max-width: 860px;
      margin: 0 auto;
      padding: var(--space-6);
    }

    .disclaimer {
      border-top: 1px solid var(--line);
      color: var(--muted);
    }

    @media (max-width: 767.98px) {
      pickline-select {
        margin: 0 var(--space-4) var(--space-4);
      }

      .disclaimer {
        padding: var(--space-4);
      }
    }
  `,
})
export class DocumentSystemViewComponent {
  private readonly documentActionService = inject(DocumentActionService);
  private readonly documentApi = inject(DocumentApi);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly router = inject(UIRouter);
  private readonly tagManager = inject(TagManagerService);

  /**
   * The route declares this parameter as dynamic, so the component stays when it changes, and this
   * signal is how the change is noticed.
   */
  private readonly asked = routeParamSignal('state');
  protected readonly options = signal(displayOptions([]));
  protected readonly state = new FormControl<string | null>(null);
  protected readonly page = new ViewPage<DocumentTemplate>({
    // The id in the address is that of a group, not of a document. The document is found through
    // the states of the group.
    load: (id) => this.load(id),
    kind: $localize`Form`,
    list: { name: $localize`Forms`, link: DocumentRoute.System },
    name: ({ group }) => group?.name,
    // The use action needs the state as well as the template. As load sets the select before it
    // returns, actions made for a new record read the state that belongs to it.
    actions: (template) => [
      { ...this.documentActionService.useActionFor(template, this.shownState()), isButton: true },
      { label: $localize`Print`, icon: 'ri-printer-line', run: () => this.print(template), type: 'print' },
      {
        label: $localize`Preview`,
        icon: 'ri-eye-line',
        run: () => this.documentActionService.preview(template),
        type: 'preview',
        isShown: !this.isMobile(),
      },
    ],
  });

  constructor() {
    // The dot means the current router state, so only the parameter changes: choosing NC on form
    // 5001 leads to the same page with state=NC.
    this.state.valueChanges.pipe(takeUntilDestroyed()).subscribe((state) => void this.router.stateService.go('.', { state }));
    // toObservable also emits the value it starts with. Without skip(1) the page would be told to
    // reload as soon as it opens.
    toObservable(this.asked)
      .pipe(skip(1), takeUntilDestroyed())
      .subscribe(() => this.page.reload());
  }

  /**
   * The key for all states is no real state, so it becomes undefined, as does null before the
   * first load. "NC" stays "NC".
   */
  private shownState(): string | undefined {
    const state = this.state.value;
    return state === ALL_STATES ? undefined : (state ?? undefined);
  }

  /**
   * Makes two requests in a row, as the second needs the document id found by the first. With
   * state=NC the entry with the key "NC" is taken; a missing or unknown state falls back to the
   * first entry, so a group must have at least one.
   */
  private async load(groupId: string): Promise<DocumentTemplate> {
    const states = await this.documentApi.getSystemStates(groupId);
    // The landlord's own state comes first.
    const shown = states.find((entry) => keyOf(entry) === this.asked()) ?? states[0]!;
    const template = await this.documentApi.getItem(shown.document_id);
    // Set after both requests, so one that fails leaves the options as they were.
    this.options.set(displayOptions(states));
    // With an event this would reach valueChanges and navigate. A form opened without a state thus
    // shows its first entry while the address stays as it is.
    this.state.setValue(keyOf(shown), { emitEvent: false });
    return template;
  }

  /**
   * The event is pushed before printing starts, so it is counted however the printing ends. The
   * template must be a stored one, with an id.
   */
  private print({ id }: DocumentTemplate): Promise<void> {
    this.tagManager.pushEvent('document-templates-settings-system-print');
    return this.documentActionService.print(id!);
  }
}
