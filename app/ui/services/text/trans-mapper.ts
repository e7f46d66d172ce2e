/** A number where the enum behind the labels is numeric, since object keys are always texts. */
export interface LabelOption<Key extends PropertyKey> {
  key: Key;
  value: string;
}

/** The options of a select or a tag group, from a label map and in its order. */
export const transMapper = <Key extends PropertyKey>(labels: Partial<Record<Key, string>>): LabelOption<Key>[] =>
  Object.entries<string | undefined>(labels).map(([key, value]) => ({
    key: (key.trim() === '' || isNaN(Number(key)) ? key : Number(key)) as Key,
    value: value ?? '',
  }));
