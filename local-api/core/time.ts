/** Date-times travel as "yyyy-MM-dd HH:mm:ss" in UTC. */
export const toServerTime = (milliseconds: number): string => new Date(milliseconds).toISOString().slice(0, 19).replace('T', ' ');
