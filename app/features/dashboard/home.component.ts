/*
 * Shows the heading of the landlord's home at once and fills in the cards when their code has
 * arrived. Loading starts as soon as this module is evaluated, before the component exists, and
 * the constructor picks up the same import. Until then six empty frames hold the place.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type Type, inject, signal } from '@angular/core';
import { ShellPiecesComponent } from '@app/shell/frame/shell-pieces.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';

/**
 * Can be called repeatedly: the module loader keeps what it has loaded, so the constructor's call
 * joins the early one instead of fetching the code again.
 */
const cards = () => import('./widgets/home-widgets.component').then((file) => file.HomeWidgetsComponent);
// They are on their way while the frame around the page starts.
void cards().catch(() => undefined);

/** A landlord's first page of the morning. Its cards come after it, in one file. */
@Component({
  selector: 'landlord-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, NgComponentOutlet, ShellPiecesComponent],
  template: `
    <header>
      <h1 i18n>Dashboard</h1>
      <button btn-default data-test="dashboard-widgets" i18n icon="ri-equalizer-line" type="button" (click)="choose()">
        Dashboard widgets
      </button>
    </header>
    <shell-pieces place="home" />
    @if (widgets(); as widgets) {
      <ng-container [ngComponentOutlet]="widgets" />
    } @else {
      <div aria-busy="true" class="frames">
        @for (frame of [1, 2, 3, 4, 5, 6]; track frame) {
          <div class="frame"></div>
        }
      </div>
    }
  `,
  styles: `
    header {
      display: flex;
      gap: var(--space-4);
      align-items: center;
      justify-content: space-between;
      margin-bottom: var(--space-4);
    }

    .frames {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 320px), 1fr));
      gap: var(--space-4);
    }

    .frame {
      height: 330px;
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }
  `,
})
export class HomeComponent {
  private readonly dialogAction = inject(DialogActionService);
  /**
   * Null means that the cards are still on their way, and the template shows the frames.
   */
  protected readonly widgets = signal<Type<unknown> | null>(null);

  constructor() {
    // Setting the signal is what makes this OnPush component render again after the import.
    void cards().then((widgets) => this.widgets.set(widgets));
  }

  /**
   * The dialog's code is fetched on the first click, and its promise is passed on without waiting.
   * The dialog takes no data, hence the undefined.
   */
  protected choose(): void {
    const dialog = import('./home-statistic-configuration-modal.component').then((file) => file.HomeStatisticConfigurationModalComponent);
    void this.dialogAction.run(dialog, undefined as never, '');
  }
}
