import { readPhone } from '@app/ui/forms/phone/read-phone';

/** A stored phone number as people read it. */
export const phoneText = (phone: string | null | undefined): string | null | undefined =>
  phone && readPhone(`+${phone.replace('+', '')}`, 'US').text;
