/*
 * Runs pieces of the core module in a real AngularJS injector, with the zone and the log replaced
 * by mocks. The mocks are shared by the tests and cleared before each, while `inject` builds a new
 * injector on every call. The decorator is tested without one.
 */
import 'angular';
import type { NgZone } from '@angular/core';
import angular from 'angular';
import type { AsyncFactory } from './async.factory';
import { bind } from './bind';
import { coreModule } from './core.module';

const outside = vi.fn((run: () => unknown) => run());
const log = { error: vi.fn() };

function inject<Service>(name: string): Service {
  angular
    .module('test', [coreModule.name])
    .value('NgZone', { runOutsideAngular: outside } as unknown as NgZone)
    .value('$log', log);
  // `true` asks for strict injection: a factory without `$inject` fails here, as it would once
  // minified.
  return angular.injector(['ng', 'test'], true).get<Service>(name);
}

beforeEach(() => vi.clearAllMocks());

it('$async hands results and reasons on, and refreshes the views after a result alone', async () => {
  const $async = inject<AsyncFactory>('$async');
  expect(await $async(async (one: number, two: number) => one + two)(2, 3)).toBe(5);
  expect(outside).toHaveBeenCalledTimes(1);

  const refusal = new Error('no');
  const refuse = $async(async () => {
    throw refusal;
  });
  await expect(refuse()).rejects.toBe(refusal);
  // Still one call, the one from the success above: a rejection starts no pass.
  expect(outside).toHaveBeenCalledTimes(1);
});

it('$async names what it got instead of a function', () => {
  const $async = inject<(value: unknown) => () => unknown>('$async');
  expect($async('save')()).toBeUndefined();
  expect(log.error).toHaveBeenCalledWith('$async expects a function argument, got string');
});

it('reports the exceptions of legacy code before it logs them', () => {
  // The handler below comes from another injector with its own `BugsService`, so the spy has to
  // sit on the prototype they share.
  const reported = vi.spyOn(inject<{ notify(error: unknown): void }>('BugsService').constructor.prototype, 'notify');
  const error = new Error('broken');
  inject<angular.IExceptionHandlerService>('$exceptionHandler')(error, 'a digest');
  expect(reported).toHaveBeenCalledWith(error, 'a digest');
  expect(log.error).toHaveBeenCalledWith(error, 'a digest');
  expect(reported.mock.invocationCallOrder[0]).toBeLessThan(log.error.mock.invocationCallOrder[0]!);
});

it('bind ties a method to its own instance, once', () => {
  class Named {
    constructor(private readonly name: string) {}
    @bind
    say() {
      return this.name;
    }
  }
  const [one, other] = [new Named('one'), new Named('other')];
  const { say } = one;
  expect([say(), (0, other.say)()]).toEqual(['one', 'other']);
  // Reading the method again gives the same function, so a listener can be removed by it.
  expect(one.say).toBe(say);
  expect(() => bind({}, 'name', undefined)).toThrow('Only methods can be decorated with @bind. <name> is not a method!');
});
