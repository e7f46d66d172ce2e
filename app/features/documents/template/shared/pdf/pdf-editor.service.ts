import { Injectable, computed, inject, signal } from '@angular/core';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { PdfPage } from './pdf-document';
import { PdfEditorScale } from './pdf-editor-scale';

/** Between the pages and the edge of their window, at both sides. */
const MARGINS = 32;

/** The pages of one PDF on the screen. Each viewer has its own. */
@Injectable()
export class PdfEditorService {
  /** Nothing until they are loaded. */
  readonly pages = signal<readonly PdfPage[] | undefined>(undefined);
  /** The number of the one that is read. */
  readonly activePage = signal(1);
  readonly choice = signal(inject(MediaService).isMobile() ? PdfEditorScale.Fit : PdfEditorScale.OneHundredPercent);
  /** The width of their window. */
  readonly room = signal(0);

  private readonly widest = computed(() => Math.max(...(this.pages() ?? []).map(({ width }) => width)));
  /** Pixels for each point of the PDF. */
  readonly scale = computed(() => {
    const choice = this.choice();
    if (choice !== PdfEditorScale.Fit) return Number(choice);
    return this.room() > MARGINS ? (this.room() - MARGINS) / this.widest() : 1;
  });
}
