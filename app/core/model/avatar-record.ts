/** The picture of a person or a company. */
export interface AvatarRecord {
  type: 'avatar';
  attributes: {
    token: string;
    type: number;
    name: string;
    file_url: string;
    /** By `ImageSize`. */
    sizes: Record<string, { url: string }> | null;
  };
}
