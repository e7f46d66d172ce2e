import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ColorPalette } from '@app/ui/display/chart/color-palette';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { MediaService } from '@app/ui/services/viewport/media.service';

type Row = readonly [label: string, count: number];

/** One thing that staff see of an account: how much there is, and of what. */
export interface UserFigure {
  title: string;
  icon: string;
  test: string;
  /** In a word, where there is no room for more. */
  total: string | number;
  /** Each is a ring. Without any, the total itself is shown. */
  rings?: readonly { title?: string; rows: readonly Row[]; isHalf?: boolean }[];
  /** Each stands for itself, and is there or not. */
  tiles?: readonly { title: string; status: EStatusOption }[];
  note?: string;
  status?: EStatusOption;
  link?: { text: string; to?: string; href?: string; test: string };
  /** Of three columns. */
  width?: 2 | 3;
}

const colors = [ColorPalette.Green500, '#728ee0', '#ffb442'];
/** What isn't so needs no colour of its own. */
const halves = [ColorPalette.Green500, ColorPalette.Gray300];

/** A card on desks, a line on phones that opens. */
@Component({
  selector: 'user-figure',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, HomeWidgetModule, LinkDirective, NgTemplateOutlet, RouterLinkDirective],
  templateUrl: './user-figure.component.html',
  styleUrl: './user-figure.component.css',
  host: { '[attr.data-test]': 'figure().test', '[style.--width]': 'figure().width ?? 1' },
})
export class UserFigureComponent {
  readonly figure = input.required<UserFigure>();

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly rings = computed(() =>
    (this.figure().rings ?? []).map((ring) => ({ ...ring, ...drawn(ring.rows, ring.isHalf ? halves : colors) })),
  );
}

function drawn(rows: readonly Row[], colors: readonly string[]) {
  const total = rows.reduce((sum, [, count]) => sum + count, 0);
  let end = 0;
  const parts = rows.map(([, count], index) => {
    const begin = end;
    end += total ? (count / total) * 100 : 0;
    return `${colors[index]} ${begin}% ${end}%`;
  });
  return { total, colors, picture: total ? `conic-gradient(${parts.join(', ')})` : 'var(--line)' };
}
