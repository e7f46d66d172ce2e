import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  ElementRef,
  Injector,
  TemplateRef,
  ViewEncapsulation,
  afterNextRender,
  computed,
  contentChild,
  contentChildren,
  effect,
  inject,
  input,
  untracked,
  viewChild,
  viewChildren,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FormFrameDirective } from '../../forms/frame/form-frame.directive';
import { MediaService } from '../../services/viewport/media.service';
import { scrollIntoView } from '../../services/scroll-into-view';
import { Wizard } from '../../wizard/wizard';
import { WizardHeaderComponent } from '../../wizard/wizard-header.component';
import type { WizardStep } from '../../wizard/wizard-options';
import { WizardStepComponent } from '../../wizard/wizard-step.component';
import { askBeforeLeaving } from '../form/leave-question';
import { RecordFailureComponent } from '../record/record-failure.component';
import { WizardPage } from './wizard-page';

/** The body of a step, by the step's id. */
@Directive({ selector: 'ng-template[ksWizardStep]' })
export class KsWizardStepDirective {
  readonly ksWizardStep = input.required<string>();
  readonly template = inject<TemplateRef<unknown>>(TemplateRef);
}

/** What else can be done beside the next button, whatever the step. */
@Directive({ selector: 'ng-template[ksWizardExtra]' })
export class KsWizardExtraDirective {
  readonly template = inject<TemplateRef<unknown>>(TemplateRef);
}

/**
 * The page of a wizard, or of one that has to be loaded first. Nobody loses what they have entered without being asked.
 *
 *     <ks-wizard-layout exitLink="/leases" [wizard]="wizard">
 *       <ng-template ksWizardStep="rent"><div [formGroup]="rent">…</div></ng-template>
 *     </ks-wizard-layout>
 */
@Component({
  selector: 'ks-wizard-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [FormFrameDirective, ReactiveFormsModule, RecordFailureComponent, WizardHeaderComponent, WizardStepComponent],
  template: `
    @if (failed(); as page) {
      <record-failure [list]="page.list" [page]="page" />
    } @else if (shown(); as wizard) {
      <ks-wizard-header [exitLink]="exitLink()" [wizard]="wizard"><ng-content select="[slot=about]" /></ks-wizard-header>
      <form class="ks-wizard-steps" [formGroup]="wizard.form" [send]="wizard.next">
        @for (step of wizard.visible(); track step.id) {
          <ks-wizard-step
            [body]="bodies().get(step.id)"
            [description]="textOf(step.description)"
            [extra]="extra()?.template"
            [isNextHeld]="!!step.isNextHeld && !!step.control?.invalid"
            [nextText]="step === wizard.current() ? wizard.nextText() : null"
            [step]="step"
            [title]="textOf(step.title)"
            (answered)="answer(wizard, step, $event.isFinal)"
          />
        }
      </form>
    } @else {
      <div aria-busy="true" class="ks-wizard-loading skeleton-animation"></div>
    }
  `,
  styleUrl: './wizard-layout.component.css',
  providers: [{ provide: Wizard, useFactory: () => inject(WizardLayoutComponent).shown() }],
})
export class WizardLayoutComponent {
  readonly wizard = input.required<Wizard | WizardPage<unknown>>();
  /** Where the cross leads whoever has opened the page from outside. All others get back to where they came from. */
  readonly exitLink = input.required<string>();

  private readonly contents = contentChildren(KsWizardStepDirective);
  protected readonly bodies = computed(() => new Map(this.contents().map((body) => [body.ksWizardStep(), body.template])));
  protected readonly extra = contentChild(KsWizardExtraDirective);
  private readonly page = computed(() => {
    const wizard = this.wizard();
    return wizard instanceof WizardPage ? wizard : undefined;
  });
  /** What can't be read again for now stays on the screen. */
  protected readonly failed = computed(() => {
    const page = this.page();
    return page?.hasFailed() && (page.isGone() || !page.wizard()) ? page : undefined;
  });
  readonly shown = computed(() => {
    const wizard = this.wizard();
    return wizard instanceof WizardPage ? wizard.wizard() : wizard;
  });
  private readonly frame = viewChild<FormFrameDirective<void>>(FormFrameDirective);
  private readonly steps = viewChildren<WizardStepComponent, ElementRef<HTMLElement>>(WizardStepComponent, { read: ElementRef });
  private readonly injector = inject(Injector);
  /** Where the user goes on: categories that stand there as a whole begin at their top. */
  private readonly reached = computed(() => (this.shown()?.isWholeCategory ? this.shown()?.visible()[0] : this.shown()?.current()));

  constructor() {
    askBeforeLeaving(
      () => !this.failed() && !!this.shown()?.isChanged,
      () => this.shown()?.leave(),
    );
    effect(() => {
      const wizard = this.shown();
      if (wizard) wizard.submit = () => this.frame()?.submit();
    });
    const isMobile = inject(MediaService).isMobile;
    let wasMobile = isMobile();
    effect(() => {
      if (isMobile() === wasMobile) return;
      wasMobile = isMobile();
      afterNextRender(() => this.keepInSight(), { injector: this.injector });
    });
    let isOpen = false;
    effect(() => {
      const reached = this.reached();
      if (!reached) return;
      // Each letter that is typed makes these steps anew.
      const isFirst = reached === untracked(() => this.shown()!.visible()[0]);
      // Whoever comes from another page goes on with the keyboard at the first title.
      const isFollowed = document.activeElement?.matches('main');
      if (isOpen || !isFirst || isFollowed) afterNextRender(() => this.showReached(isFirst), { injector: this.injector });
      isOpen = true;
    });
  }

  /** Texts may name earlier answers. */
  protected textOf(text: string | (() => string) | undefined): string | undefined {
    return typeof text === 'function' ? text() : text;
  }

  protected answer(wizard: Wizard, step: WizardStep, isFinal: boolean): void {
    wizard.reset(step);
    if (isFinal && wizard.isPassedByChoice(step)) wizard.submit();
  }

  /** Whoever turns the phone goes on where they were: the desk has earlier steps above. */
  private keepInSight(): void {
    if (!this.shown()?.isWholeCategory) this.steps().at(-1)?.nativeElement.scrollIntoView({ behavior: 'instant', block: 'start' });
  }

  /** The keyboard and screen readers go on there too. */
  private showReached(isFirst: boolean): void {
    const step = this.steps().at(isFirst ? 0 : -1)!.nativeElement;
    if (step.contains(document.activeElement)) return;
    step.focus({ preventScroll: true });
    if (isFirst) window.scrollTo({ top: 0, behavior: 'instant' });
    else scrollIntoView(step, 'start');
  }
}
