interface CountryMask {
  /** Its prefix, followed by "#" for each digit. */
  code: string;
}

const masks: readonly CountryMask[] = [
  { code: '+1 (###) ###-####' },
  { code: '+44 #### ######' },
  { code: '+49 ### ########' },
  { code: '+33 # ## ## ## ##' },
  { code: '+34 ### ### ###' },
  { code: '+52 ## #### ####' },
  { code: '+61 # #### ####' },
  { code: '+353 ## ### ####' },
];

const ANY = `+${'#'.repeat(15)}`;

export function formatPhone(typed: string): string {
  // As browsers fill in a number at home.
  const text = /^\(?\d{3}\)?[ .-]?\d{3}[ .-]?\d{4}$/.test(typed) ? `+1${typed}` : typed;
  const compact = text.replace(/[\s#$%&'()]/g, '');
  // Of an unknown country no digit may be cut off.
  const mask = masks.find(({ code }) => compact.includes(code.replace(/[ #()-]/g, '')))?.code ?? ANY;
  const digits = [...text.replace(/\D/g, '')];
  let formatted = '+';
  for (const sign of mask.slice(1)) {
    if (!digits.length) break;
    formatted += /[#\d]/.test(sign) ? digits.shift() : sign;
  }
  return formatted;
}

export function initPhoneMask(selector: string): void {
  for (const field of document.querySelectorAll<HTMLInputElement>(selector)) {
    field.value ||= '+1';
    for (const event of ['input', 'focus', 'blur']) field.addEventListener(event, () => (field.value = formatPhone(field.value)));
    // Emptied with the rest of the form.
    field.form?.addEventListener('reset', () => setTimeout(() => (field.value ||= '+1')));
  }
}
