/*
 * Loads the components that features contribute to one place of the shell and renders them side by
 * side in order. The pieces are chosen by the portal of the user's role when the component starts.
 * While they load, the host is marked as busy, and on the home page the styles use that mark to
 * hold back what follows it, for three seconds at most.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type OnInit, type Type, inject, input, signal } from '@angular/core';
import { FEATURES, type Load, type ShellPlace } from '@app/core/portals/feature';
import { itemsFor, portalOf } from '@app/core/portals/portal';
import { UserService } from '@app/core/user/user.service';

/** Of the signed-in role. */
export function injectShellPieces(): (place: ShellPlace) => Load[] {
  // Injected here and not in the returned function, which can then be called outside an injection
  // context. The caller itself has to be in one.
  const features = inject(FEATURES);
  const { user } = inject(UserService);
  // The role is read at each call, and the result keeps the order of the features.
  return (place) => features.flatMap(({ shellPieces }) => itemsFor(portalOf(user().role), shellPieces?.[place]));
}

/** What features have brought for a place of the role's shell. */
@Component({
  selector: 'shell-pieces',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgComponentOutlet],
  host: { '[attr.aria-busy]': '!loaded()', '[class.is-above]': "place() === 'home'" },
  template: `
    @for (piece of loaded(); track piece) {
      <ng-container [ngComponentOutlet]="piece" />
    }
  `,
  // A home page waits for what stands above it, or it falls under the hand: but never for long.
  styles: `
    :host(.is-above[aria-busy='true']) ~ ::ng-deep *,
    :host(.is-above):has([aria-busy='true']) ~ ::ng-deep * {
      animation: wait 3s step-end;
    }

    @keyframes wait {
      from {
        visibility: hidden;
      }
    }

    /* On a slow line, a card stands there meanwhile. */
    :host(.is-above) {
      display: block;
      position: relative;
    }

    :host(.is-above[aria-busy='true'])::after,
    :host(.is-above):has([aria-busy='true'])::after {
      position: absolute;
      inset: 0 0 auto;
      height: 330px;
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
      visibility: hidden;
      animation: stand-in 3s;
      content: '';
    }

    @keyframes stand-in {
      from,
      15% {
        opacity: 0;
        visibility: visible;
      }

      25%,
      to {
        opacity: 1;
        visibility: visible;
      }
    }
  `,
})
export class ShellPiecesComponent implements OnInit {
  readonly place = input.required<ShellPlace>();

  /**
   * Undefined means still loading, while an empty list means there is nothing to show. The empty
   * list is truthy, so it ends the busy state too.
   */
  protected readonly loaded = signal<Type<unknown>[] | undefined>(undefined);
  private readonly pieces = injectShellPieces();

  /**
   * A required input has no value yet in the constructor, so the place is read here, and only
   * once.
   */
  async ngOnInit(): Promise<void> {
    // The pieces appear together in their given order, whichever of them loads first.
    this.loaded.set(await Promise.all(this.pieces(this.place()).map((load) => load())));
  }
}
