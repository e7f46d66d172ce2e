/*
 * Reads display values out of a loosely typed content record, without keeping any state.
 */
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { findOptionLabel } from '@app/ui/services/text/find-option-label';
import type { ContentRecord } from '../api/content-type';
import { type GlobalNotificationReceiver, globalNotificationReceiverI18n } from '../api/notification-types';

export const audienceOf = ({ receiver_type }: ContentRecord): string =>
  globalNotificationReceiverI18n[receiver_type as GlobalNotificationReceiver];

/** Nothing for all countries. */
export const countryOf = ({ country }: ContentRecord): string | null =>
  country ? (findOptionLabel(CountryOptions, country as string) ?? null) : null;

/**
 * Text nested in details wins over the top-level message. An empty nested text is kept too,
 * because ?? moves on for null and undefined alone.
 */
export const textOf = ({ details, message }: ContentRecord): string =>
  ((details as { text?: string } | undefined)?.text ?? message ?? '') as string;
