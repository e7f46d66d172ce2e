/*
 * Clicks the buttons of a rendered template and checks what the two suffixes do to the event, its
 * bubbling and the removal of listeners.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EVENT_MANAGER_PLUGINS } from '@angular/platform-browser';
import { PreventEventPlugin, StopEventPlugin } from './event-suffix.plugin';

const heard: string[] = [];

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div (click)="hear('outside')">
      <button type="button" id="prevent" (click.prevent)="hear('prevent')"></button>
      <button type="button" id="stop" (click.stop)="hear('stop')"></button>
    </div>
  `,
})
class Clicked {
  protected hear(what: string): void {
    heard.push(what);
  }
}

it('lets a template prevent what an event would do, or keep it from the elements around', () => {
  TestBed.configureTestingModule({
    providers: [StopEventPlugin, PreventEventPlugin].map((useClass) => ({ provide: EVENT_MANAGER_PLUGINS, useClass, multi: true })),
  });
  const fixture = TestBed.createComponent(Clicked);
  fixture.detectChanges();
  const click = (id: string) => {
    // Without cancelable, defaultPrevented would stay false; without bubbles the outer div would
    // hear neither button.
    const event = new MouseEvent('click', { bubbles: true, cancelable: true });
    fixture.nativeElement.querySelector(`#${id}`).dispatchEvent(event);
    return event.defaultPrevented;
  };

  expect(click('prevent')).toBe(true);
  expect(click('stop')).toBe(false);
  // The click on prevent still bubbles and so adds outside; the one on stop ends at its button.
  expect(heard).toEqual(['prevent', 'outside', 'stop']);
  // Destroying the fixture removes the listeners, so the next click adds no fourth entry.
  fixture.destroy();
  click('prevent');
  expect(heard).toHaveLength(3);
});
