import { _IdGenerator } from '@angular/cdk/a11y';
import { HttpStatusCode } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  type OnInit,
  ViewEncapsulation,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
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
import { SECTION_HEADING } from '../../forms/controls/section-heading';
import { FormFrameDirective, GONE } from '../../forms/frame/form-frame.directive';
import { ModalService } from '../../modal/modal.service';
import { NotifyService } from '../../notify/notify.service';
import { BackBtnComponent } from '../../page-view/back-btn.component';
import { MediaService } from '../../services/viewport/media.service';
import { RecordFailureComponent } from '../record/record-failure.component';
import type { FormPage } from './form-page';
import { askBeforeLeaving } from './leave-question';

/**
 * A page that adds a record or edits it: `<form formPage [formGroup]="form" [page]="page" [send]="save">` with its sections as content. What
 * stands beside them is marked as `formSide`, or as `formPhoto`, which phones show last; another button is a `formAction`. It lays the loaded record into the form, says that
 * saving has worked, and asks before changes are lost. Who has edited a record gets back to where they came from, and who has added one to
 * its page.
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
    NgTemplateOutlet,
    RecordFailureComponent,
    RouterLinkDirective,
    TooltipDirective,
  ],
  templateUrl: './form-page.component.html',
  styleUrl: './form-page.component.css',
  host: { class: 'form-page' },
})
export class FormPageComponent<Item> implements OnInit {
  readonly page = input.required<FormPage<Item>>();
  /** Before the user is asked whether to leave. */
  readonly cancelled = output();

  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly wayBack = inject(WayBack);
  protected readonly frame = inject<FormFrameDirective<unknown>>(FormFrameDirective);
  private readonly isChanged = signal(false);
  /** The field that the user was in. */
  private edited: Element | null = null;
  private isNamed = false;
  /** Of the first crumb. */
  private listLink?: string;
  /** The last crumb. */
  private title?: string;
  protected readonly isWaiting = computed(() => this.page().waitsForChange && !this.isChanged());
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly saveText = { add: $localize`Add`, edit: $localize`Update`, next: $localize`Next` };

  constructor() {
    effect(() => {
      const record = this.page().record();
      if (!record) return;
      untracked(() => {
        this.lay(this.page().read(record));
        this.nameInTrail(record);
      });
    });
    effect(() => {
      // What is entered stays, since the record has been there before.
      if (this.page().status() === HttpStatusCode.NotFound && this.page().record()) this.frame.say(GONE);
    });
    this.frame.sent.subscribe((answer) => {
      const { isEdit, isStep, texts } = this.page();
      this.notifyService.success(texts.done ?? $localize`Changes have been saved`);
      const next = this.page().linkAfter(answer);
      if (isEdit && !isStep) this.wayBack.go(next);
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
      (isChanged) => (isChanged ? this.confirmLeave() : undefined),
    );
  }

  ngOnInit(): void {
    const { list, texts } = this.page();
    this.listLink = list.link;
    this.title = texts.crumb ?? texts.heading;
    this.breadcrumbService.addLinkCrumb(list.name, list.link);
    this.breadcrumbService.addCrumb(this.title);
  }

  /** The record stands between its list and this page, once it is known. So does what it belongs to, if only the record tells that. */
  private nameInTrail(record: Item): void {
    const { list, texts } = this.page();
    const title = texts.crumb ?? texts.heading;
    if (title !== this.title) this.breadcrumbService.updateLastCrumb((this.title = title));
    const places = [list.link === this.listLink ? [] : list, this.page().place(record) ?? []].flat();
    if (this.isNamed || !places.length) return;
    this.isNamed = true;
    this.breadcrumbService.updateLastLinkCrumb(places[0]!.name, places[0]!.link);
    for (const { name, link } of places.slice(1)) this.breadcrumbService.addLinkCrumb(name, link);
    this.breadcrumbService.addCrumb(title);
  }

  private lay(record: object): void {
    if (this.page().isEdit) {
      this.frame.edit(record);
    } else {
      this.frame.formGroup().patchValue(record);
      this.frame.keep();
    }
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
        <h2 [id]="headingId">{{ heading }}</h2>
        <small>{{ note() }}</small>
        @if (hint(); as hint) {
          <p>{{ hint }}</p>
        }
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
      flex-wrap: wrap;
      justify-content: space-between;
      margin-bottom: var(--space-3);
      color: var(--muted);
    }

    p {
      width: 100%;
      margin: var(--space-1) 0 0;
      font-size: var(--text-sm);
    }

    h2 {
      color: inherit;
      font-size: 12.5px;
      letter-spacing: 0.05em;
      text-transform: uppercase;
    }

    @media (max-width: 767.98px) {
      :host {
        padding: var(--space-4);
      }
    }
  `,
  providers: [{ provide: SECTION_HEADING, useFactory: () => inject(_IdGenerator).getId('section-') }],
})
export class FormSectionComponent {
  protected readonly headingId = inject(SECTION_HEADING);
  readonly heading = input<string>();
  /** Below the heading: what belongs here. */
  readonly hint = input<string>();
  /** Beside the heading: "3 of 50". */
  readonly note = input<string>();
}
