/*
 * Shows the demonstration page that the route's `name` names. The name picks an entry of
 * `guidelinePages`, whose component is loaded on demand and given out as a signal. Each change of
 * page also renews the breadcrumb and scrolls the menu to the current link.
 */
import { NgComponentOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  ViewEncapsulation,
  afterNextRender,
  computed,
  effect,
  inject,
  untracked,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UIRouterModule } from '@uirouter/angular';
import { from, of, switchMap } from 'rxjs';
import { LinkDirective } from '../buttons/link.directive';
import { routeParamSignal } from '../forms/model/route-param-signal';
import { guidelinePages } from './guideline-pages';

/** The demonstration pages of the kit: where its pieces are looked at and tried. */
@Component({
  selector: 'guideline',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, NgComponentOutlet, UIRouterModule],
  templateUrl: './guideline.component.html',
  styleUrl: './guideline.component.css',
  encapsulation: ViewEncapsulation.None,
})
export class GuidelineComponent {
  protected readonly pages = guidelinePages;
  private readonly page = routeParamSignal('name');
  /**
   * An unknown name shows the first page; the result is undefined only if there are no pages.
   */
  protected readonly current = computed(() => this.pages.find(({ path }) => path === this.page()) ?? this.pages[0]);
  /**
   * `switchMap` drops a load that a later choice has overtaken, so a slow page cannot replace a
   * newer one. The signal is undefined until the first page has loaded.
   */
  protected readonly component = toSignal(
    toObservable(this.current).pipe(switchMap((page) => (page ? from(page.load().then((file) => file.default)) : of(undefined)))),
  );

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const injector = inject(Injector);
    effect(() => {
      const title = this.current()?.title ?? '';
      // Signals that the breadcrumb service may read must not make this effect run again.
      untracked(() => {
        breadcrumbService.clear();
        breadcrumbService.addLinkCrumb(title);
      });
      // On phones the menu is one long line.
      const show = () => host.querySelector('nav [aria-current=page]')?.scrollIntoView({ block: 'nearest', inline: 'center' });
      // The link is marked as current only once the template has rendered. The injector is passed
      // because an effect's callback runs outside an injection context.
      afterNextRender(show, { injector });
    });
  }
}
