import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  type ElementRef,
  afterNextRender,
  inject,
  viewChild,
} from '@angular/core';

/** Covers the whole page for as long as it lives, just as the page itself begins. */
@Component({
  selector: 'preloader',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div #cover class="m-loading-bar" role="status">
      <div class="preloader"></div>
      <ng-container i18n>Loading</ng-container>
    </div>
  `,
  styles: `
    .m-loading-bar {
      position: fixed;
      z-index: 900;
      inset: 0;
      background: var(--page);
    }
  `,
})
export class PreloaderComponent {
  private readonly cover = viewChild.required<ElementRef<HTMLElement>>('cover');

  constructor() {
    const { body } = inject(DOCUMENT);
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const cover = this.cover().nativeElement;
      // Within the page it would lie under whatever has a layer of its own.
      body.append(cover);
      destroyRef.onDestroy(() => cover.remove());
    });
  }
}
