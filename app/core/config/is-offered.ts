/** Whether people can sign in with their account of another service, by its part of the configuration. */
export const isOffered = (service?: { enabled?: unknown; client_id?: unknown }): boolean => !!service?.enabled && !!service.client_id;
