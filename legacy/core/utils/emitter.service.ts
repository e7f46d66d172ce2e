/*
 * Keeps callbacks by event and then by subscriber, and calls them at once when the event is
 * published. Detaching needs the very id that was used to subscribe; listen derives it from the
 * scope and detaches by itself when the scope goes.
 */
import type { IScope } from 'angular';

type Callback = (data: never) => void;

/** Events between legacy screens. Nothing is kept for those who subscribe later. */
export class EmitterService {
  private readonly events: Record<string, Record<string, Callback[]>> = {};

  subscribe<Data>(event: string, subscriber: string | number, callback: (data: Data) => void): void {
    if (!subscriber) return;
    const callbacks = ((this.events[event] ??= {})[subscriber] ??= []);
    callbacks.push(callback);
  }

  /** For widgets: until their scope is destroyed. */
  listen<Data>(scope: IScope, event: string, callback: (data: Data) => void): void {
    const subscriber = `scope-${scope.$id}`;
    this.subscribe(event, subscriber, callback);
    scope.$on('$destroy', () => this.detachByEventAndId(event, subscriber));
  }

  publish(event: string, data?: unknown): void {
    // flat() builds a new array first, so a callback that subscribes or detaches during this round
    // changes only later ones.
    for (const callback of Object.values(this.events[event] ?? {}).flat()) callback(data as never);
  }

  detachById(subscriber: string | number): void {
    for (const event of Object.keys(this.events)) this.detachByEventAndId(event, subscriber);
  }

  detachByEvent(event: string): void {
    delete this.events[event];
  }

  detachByEventAndId(event: string, subscriber: string | number): void {
    delete this.events[event]?.[subscriber];
  }
}
