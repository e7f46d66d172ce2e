import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type OnInit, type Type, inject, input, signal } from '@angular/core';
import { type Portal, portalOf } from '@app/core/portals/portal-states';
import { UserService } from '@app/core/user/user.service';

export type ShellPlace = 'global-search' | 'sidebar-foot';

interface ShellPiece {
  place: ShellPlace;
  portals: readonly Portal[];
  load: () => Promise<Type<unknown>>;
}

const pieces: ShellPiece[] = [];

/** For features, whose screens the shells may not import. Called in a `*.lazy-states.ts`, which is there before a shell. */
export function addShellPiece(piece: ShellPiece): void {
  pieces.push(piece);
}

export function shellPiecesFor(place: ShellPlace, role: string | undefined): ShellPiece[] {
  const portal = portalOf(role);
  return pieces.filter((piece) => piece.place === place && portal && piece.portals.includes(portal));
}

/** What features have brought for a place of the role's shell. */
@Component({
  selector: 'shell-pieces',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgComponentOutlet],
  template: `
    @for (piece of loaded(); track piece) {
      <ng-container [ngComponentOutlet]="piece" />
    }
  `,
})
export class ShellPiecesComponent implements OnInit {
  readonly place = input.required<ShellPlace>();

  protected readonly loaded = signal<Type<unknown>[]>([]);
  private readonly user = inject(UserService).user;

  async ngOnInit(): Promise<void> {
    this.loaded.set(await Promise.all(shellPiecesFor(this.place(), this.user().role).map(({ load }) => load())));
  }
}
