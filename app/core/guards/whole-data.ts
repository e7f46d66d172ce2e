/** A state's data together with that of its parents, which the router keeps behind it. */
export function wholeData(data: object | undefined): Record<string, unknown> {
  const whole: Record<string, unknown> = {};
  for (const key in data) whole[key] = data[key as keyof typeof data];
  return whole;
}
