/**
 * Gathers the paths of the file endpoints as constants, with small functions for those that end in
 * an id or a token: ITEM(7) gives /files/7.
 */
export class FileApiConfig {
  static readonly TYPE = 'file';
  static readonly RULES = 'file_rules';
  static readonly ENDPOINT = '/files';
  static readonly STATISTICS = '/files/statistics';
  static readonly BULK_DELETE = '/files/bulk_delete';
  static readonly EXPORT = '/files/export';
  static readonly SORTING = '/files/sorting';
  static readonly SIZES = '/files/sizes';
  static readonly ITEM = (id: number | string) => `/files/${id}`;
  static readonly TOKEN = (token: string) => `/files/token/${token}`;
  static readonly CROP = (token: string) => `/files/crop/${token}`;
}
