/*
 * Shows the ways of waiting side by side: a loading bar in a panel, one laid over a panel's
 * content, the bar of LoadingService, and the preloader over the whole page. Both buttons wait for
 * two seconds. One hands its promise to the service, the other holds a signal true meanwhile, by
 * which the template creates and destroys the preloader.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { LoadingBarComponent } from './loading-bar.component';
import { LoadingService } from './loading.service';
import { PreloaderComponent } from './preloader.component';

/**
 * A function, so that each click gets a timer of its own; a shared promise would be settled at
 * once from the second click on.
 */
const twoSeconds = () => new Promise((resolve) => setTimeout(resolve, 2000));

@Component({
  selector: 'guideline-waiting',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, LoadingBarComponent, PreloaderComponent],
  template: `
    <section>
      <loading-bar />
    </section>
    <section>
      <p>This panel keeps its place while its content is fetched anew, and shows through a little.</p>
      <loading-bar absolute />
    </section>
    <button btn-default type="button" (click)="fetch()">Fetch something for two seconds</button>
    <button btn-default type="button" (click)="cover()">Cover the page for two seconds</button>
    @if (isCovered()) {
      <preloader />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      justify-items: start;
    }

    section {
      position: relative;
      display: flex;
      width: 100%;
      overflow: hidden;
      min-height: 140px;
      max-width: 640px;
      padding: var(--space-5);
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }
  `,
})
export default class WaitingGuideline {
  private readonly loadingService = inject(LoadingService);

  /**
   * Being a signal, it refreshes this OnPush view even when it is set after an await.
   */
  protected readonly isCovered = signal(false);

  protected async fetch(): Promise<void> {
    await this.loadingService.withLoader(twoSeconds());
  }

  protected async cover(): Promise<void> {
    this.isCovered.set(true);
    await twoSeconds();
    // Destroys the preloader, which then takes its cover off the body.
    this.isCovered.set(false);
  }
}
