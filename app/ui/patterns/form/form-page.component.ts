import { HttpStatusCode } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  type OnInit,
  ViewEncapsulation,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { switchMap } from 'rxjs';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { MobileHeaderComponent } from '../../display/page-pieces/mobile-header.component';
import { InfoIconDirective } from '../../display/status/info-icon.directive';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { FormFrameDirective, GONE } from '../../forms/frame/form-frame.directive';
import { ModalService } from '../../modal/modal.service';
import { NotifyService } from '../../notify/notify.service';
import { BackBtnComponent } from '../../page-view/back-btn.component';
import { MediaService } from '../../services/viewport/media.service';
import { RecordFailureComponent } from '../record/record-failure.component';
import type { RecordPage } from '../record/record-page';
import { askBeforeLeaving } from './leave-question';

/**
 * A page that adds a record or edits it: `<form formPage [formGroup]="form" [send]="save">` with its sections as content, and what stands
 * beside them marked as `formSide`. It lays the loaded record into the form, says that saving has worked, and asks before changes are lost.
 * Who has edited a record gets back to where they came from, and who has added one to `doneLink`.
 */
@Component({
  selector: 'form[formPage]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [
    BackBtnComponent,
    BtnDefaultDirective,
    BtnDirective,
    InfoIconDirective,
    MobileHeaderComponent,
    RecordFailureComponent,
    RouterLinkDirective,
    TooltipDirective,
  ],
  templateUrl: './form-page.component.html',
  styleUrl: './form-page.component.css',
  host: { class: 'form-page' },
})
export class FormPageComponent<Item, Answer> implements OnInit {
  /** "Add property" */
  readonly heading = input.required<string>();
  /** Where the trail of pages says something else than the heading. */
  readonly crumb = input<string>();
  readonly hint = input<string>();
  /** For whoever wants to know more than the hint says. */
  readonly info = input<string>();
  /** Where it belongs: "Properties". */
  readonly listName = input.required<string>();
  readonly listLink = input.required<string>();
  /** Of a record that is edited, none for a new one. */
  readonly page = input<RecordPage<Item>>();
  /** The record of the page is the pattern of a new one. */
  readonly isCopy = input(false, { transform: booleanAttribute });
  /** What the form holds of a record. */
  readonly read = input<(item: Item) => object>((item) => item as object);
  readonly doneLink = input.required<(answer: Answer) => string>();
  readonly doneText = input($localize`Changes have been saved`);
  readonly cancelLink = input<string>();
  /** A record that is as it was can't be saved. */
  readonly waitsForChange = input(false, { transform: booleanAttribute });

  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly wayBack = inject(WayBack);
  protected readonly frame = inject<FormFrameDirective<Answer>>(FormFrameDirective);
  private readonly isChanged = signal(false);
  /** The field that the user was in. */
  private edited: Element | null = null;
  protected readonly isWaiting = computed(() => this.waitsForChange() && !!this.page() && !this.isChanged());
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly isEdit = computed(() => !!this.page() && !this.isCopy());
  protected readonly backLink = computed(() => this.cancelLink() ?? this.listLink());
  protected readonly saveText = { add: $localize`Create`, edit: $localize`Update` };

  constructor() {
    effect(() => {
      const record = this.page()?.record();
      if (record) untracked(() => this.lay(this.read()(record)));
    });
    effect(() => {
      // What is entered stays, since the record has been there before.
      if (this.page()?.status() === HttpStatusCode.NotFound && this.page()?.record()) this.frame.say(GONE);
    });
    this.frame.sent.subscribe((answer) => {
      this.notifyService.success(this.doneText());
      const next = this.doneLink()(answer);
      if (this.isEdit()) this.wayBack.go(next);
      else this.wayBack.goOn(next);
    });
    toObservable(this.frame.formGroup)
      .pipe(
        switchMap((form) => form.valueChanges),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        this.isChanged.set(this.frame.isChanged);
        this.edited = document.activeElement;
      });
    askBeforeLeaving(
      () => this.frame.isChanged,
      () => this.confirmLeave(),
    );
  }

  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb(this.listName(), this.listLink());
    this.breadcrumbService.addCrumb(this.crumb() ?? this.heading());
  }

  private lay(record: object): void {
    if (this.isCopy()) {
      this.frame.formGroup().patchValue(record);
      this.frame.keep();
    } else this.frame.edit(record);
  }

  /** Whoever stays goes on where they were. */
  private async confirmLeave(): Promise<boolean> {
    const isLeaving = await this.modalService.confirmLeave();
    if (!isLeaving && this.edited instanceof HTMLElement) this.edited.focus();
    return isLeaving;
  }
}

/** A part of the form under a heading. */
@Component({
  selector: 'form-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (heading(); as heading) {
      <header>
        <h2>{{ heading }}</h2>
        <small>{{ note() }}</small>
      </header>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-5);
    }

    header {
      display: flex;
      justify-content: space-between;
      margin-bottom: var(--space-3);
      color: var(--muted);
    }

    h2 {
      color: inherit;
      font-size: 12.5px;
      letter-spacing: 0.05em;
      text-transform: uppercase;
    }

    @media (max-width: 767px) {
      :host {
        padding: var(--space-4);
      }
    }
  `,
})
export class FormSectionComponent {
  readonly heading = input<string>();
  /** Beside the heading: "3 of 50". */
  readonly note = input<string>();
}
