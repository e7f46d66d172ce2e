import type { Type } from '@angular/core';

interface GuidelinePage extends Type<unknown> {
  /** What a pattern does by now, and where that is shown. */
  replaced?: { what: string; by: string };
}

const found = import.meta.glob<{ default: GuidelinePage }>('/app/**/*.guideline.ts');

/** The demonstration pages: one for each `<name>.guideline.ts`, whose default export is the page's component. */
export const guidelinePages = Object.entries(found)
  .map(([file, load]) => ({ path: file.replace(/^.*\/(.+)\.guideline\.ts$/, '$1'), load }))
  .map((page) => ({ ...page, title: page.path.replace(/^./, (first) => first.toUpperCase()).replaceAll('-', ' ') }))
  .sort((one, other) => one.title.localeCompare(other.title));
