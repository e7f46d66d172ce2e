/*
 * Refuses at decoration time whatever is no method, getters and fields included, so that `Bind`
 * receives a descriptor whose `value` is a function.
 */
import { Bind } from '@app/ui/services/bind';

/** `Bind`, for code that the type checker doesn't see. */
export function bind<Method extends (...args: never[]) => unknown>(
  target: object,
  name: string | symbol,
  descriptor: TypedPropertyDescriptor<Method> | undefined,
): TypedPropertyDescriptor<Method> {
  if (typeof descriptor?.value !== 'function') {
    throw new TypeError(`Only methods can be decorated with @bind. <${String(name)}> is not a method!`);
  }
  return Bind(target, name, descriptor);
}
