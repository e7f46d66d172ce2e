/** Binds a method to its instance, so that it can be handed on as a callback. */
export function Bind<Method extends (...args: never[]) => unknown>(
  _target: object,
  name: string | symbol,
  descriptor: TypedPropertyDescriptor<Method>,
): TypedPropertyDescriptor<Method> {
  const method = descriptor.value!;
  return {
    configurable: true,
    get(this: object) {
      const value = method.bind(this) as Method;
      Object.defineProperty(this, name, { value, configurable: true, writable: true });
      return value;
    },
  };
}
