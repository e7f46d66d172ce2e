/*
 * Connects a stream of matches to a template. On init it subscribes to what `isMatched` of the
 * subclass returns and passes each value to `DirectiveIfService`, which shows or clears the
 * template until the directive is destroyed. A subclass has to provide that service in its own
 * decorator.
 */
import { DestroyRef, Directive, type OnInit, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { DirectiveIfService } from './directive-if.service';
import { MediaService } from './media.service';

/** What the directives share that show their template in one part of the viewports. */
@Directive()
export abstract class MediaIfDirective implements OnInit {
  protected readonly mediaService = inject(MediaService);
  private readonly directiveIf = inject(DirectiveIfService);
  private readonly destroyRef = inject(DestroyRef);

  /**
   * Subscribing waits for init because `isMatched` may read a required input, which throws while
   * the directive is being constructed.
   */
  ngOnInit(): void {
    this.isMatched()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((isMatched) => this.directiveIf.render(isMatched));
  }

  protected abstract isMatched(): Observable<boolean>;
}
