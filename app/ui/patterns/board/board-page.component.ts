/*
 * Draws a board in columns and turns drags into moves. The card template among its content
 * supplies both the board and the look of a card, so the component needs no inputs. During a drag,
 * `refuses` and `canEnter` ask the board which columns accept the row, and `drop` hands the move
 * to the board, which owns the rows. Apart from that, it follows the scroll position to know which
 * slide is in sight.
 */
import { CdkDrag, type CdkDragDrop, CdkDragPlaceholder, CdkDropList, CdkDropListGroup } from '@angular/cdk/drag-drop';
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  type ElementRef,
  NgZone,
  TemplateRef,
  afterNextRender,
  contentChild,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { LinkDirective } from '../../buttons/link.directive';
import { MarkDirective } from '../../display/status/mark.directive';
import { MediaService } from '../../services/viewport/media.service';
import type { BoardColumn, ShownBoard } from './board';

/** Draws the card of a row: `<ng-template [boardCard]="board" let-note>`. */
@Directive({ selector: 'ng-template[boardCard]' })
export class BoardCardDirective<Row extends { id: number | string }> {
  readonly boardCard = input.required<ShownBoard<Row>>();
  readonly template = inject<TemplateRef<{ $implicit: Row }>>(TemplateRef);

  static ngTemplateContextGuard<Row extends { id: number | string }>(
    _directive: BoardCardDirective<Row>,
    _context: unknown,
  ): _context is { $implicit: Row } {
    // Only the return type matters: the template checker takes Row from the bound board, and so
    // `let-note` has the type of its rows.
    return true;
  }
}

/** The columns of a `Board`, each of which scrolls by itself. On phones they are slides, and cards move by their menus alone. */
@Component({
  selector: 'board-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CdkDrag, CdkDragPlaceholder, CdkDropList, CdkDropListGroup, LinkDirective, MarkDirective, NgTemplateOutlet],
  templateUrl: './board-page.component.html',
  styleUrl: './board-page.component.css',
})
export class BoardPageComponent<Row extends { id: number | string }> {
  private readonly zone = inject(NgZone);
  private readonly slides = viewChild.required<ElementRef<HTMLElement>>('slides');
  private readonly card = contentChild.required<BoardCardDirective<Row>>(BoardCardDirective);

  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * A function, as the required query has no result yet while the fields are initialised.
   */
  protected readonly board = () => this.card().boardCard();
  protected readonly template = () => this.card().template;
  /**
   * `from` is the key of the column the row comes from; `refuses` compares it with the key of each
   * column.
   */
  protected readonly dragged = signal<{ row: Row; from: unknown } | undefined>(undefined);
  /** The slide in sight. */
  protected readonly shown = signal(0);

  constructor() {
    afterNextRender(() => {
      const { nativeElement: slides } = this.slides();
      // Scroll events come in quick succession. Outside the zone they don't each set off change
      // detection; `follow` goes back into it only when the index changes.
      this.zone.runOutsideAngular(() => slides.addEventListener('scroll', () => this.follow(slides), { passive: true }));
    });
  }

  /** Of the dragged row alone. */
  protected refuses({ key }: BoardColumn<Row>): boolean {
    const { from, row } = this.dragged() ?? {};
    // False while nothing is dragged. The row's own column never refuses it, whatever `accepts`
    // would say.
    return !!row && from !== key && !this.board().accepts(row, key);
  }

  protected readonly canEnter = ({ data }: CdkDrag<Row>, { data: column }: CdkDropList<BoardColumn<Row>>): boolean =>
    this.board().accepts(data, column.key);

  protected drop({ container, currentIndex, item, previousContainer, previousIndex }: CdkDragDrop<BoardColumn<Row>>): void {
    // Putting a card elsewhere in its own column is not a move, and the board hears nothing of it.
    if (container === previousContainer) return;
    const from = { key: previousContainer.data.key, place: previousIndex };
    void this.board().move(item.data as Row, from, { key: container.data.key, place: currentIndex });
  }

  protected show(index: number): void {
    // An index without a slide does nothing.
    this.slides().nativeElement.children[index]?.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'start' });
  }

  private follow(slides: HTMLElement): void {
    // Takes the nearest slide, given slides of equal width: at 300 pixels each, a position of 460
    // is 1.53 and gives 2. Without a slide, or with one that has no width yet, it divides by 1
    // instead of 0.
    const index = Math.round(slides.scrollLeft / (slides.firstElementChild?.clientWidth || 1));
    if (index !== this.shown()) this.zone.run(() => this.shown.set(index));
  }
}
