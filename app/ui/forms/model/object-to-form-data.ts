/** Writes an object into a multipart body; nested values get names such as "owner[phones][0]". */
export const objectToFormData = (object: object, body = new FormData(), prefix = ''): FormData => {
  for (const [key, value] of Object.entries(object)) {
    const name = prefix ? `${prefix}[${key}]` : key;
    if (value instanceof Blob) {
      body.append(name, value);
    } else if (typeof value?.toJSON === 'function') {
      // Dates, whatever makes them.
      body.append(name, value.toJSON());
    } else if (typeof value === 'object' && value !== null) {
      objectToFormData(value, body, name);
    } else if (value !== null && value !== undefined) {
      body.append(name, String(value));
    }
  }
  return body;
};
