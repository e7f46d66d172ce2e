import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import { createCleaner } from '@app/ui/services/rich-text/rich-text.pipe';

/** The bureau's own classes say what is what; its styles are those of another page. */
const clean = createCleaner({
  tags: [],
  keeps: (_element, attribute, value) => attribute === 'class' && /^(income|icons)-[\w-]+$/.test(value),
});

@Pipe({ name: 'incomeMarkup' })
export class IncomeMarkupPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(markup: string | null | undefined): SafeHtml {
    return this.sanitizer.bypassSecurityTrustHtml(clean(markup).replace(/ style="[^"]*"/g, ''));
  }
}
