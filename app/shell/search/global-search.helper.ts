import type { GlobalSearchItem, GlobalSearchKey, GlobalSearchTypeConfig } from './global-search';

/** A match with the icon and the address of its type, where that is known. */
export interface FoundItem extends GlobalSearchItem {
  icon?: string;
  url?: string;
}

/** A piece of a text, bold where it matches. */
export interface TextPart {
  text: string;
  isMatch: boolean;
}

export class GlobalSearchHelper {
  static transformData(items: readonly GlobalSearchItem[], config: GlobalSearchTypeConfig): FoundItem[] {
    return items.map((item) => {
      const found = Object.hasOwn(config, item.type) ? config[item.type] : undefined;
      if (found) return { ...item, icon: found.icon, url: found.url(item) };
      console.error(
        `[GlobalSearchConfig]: Global Search requires config data to work properly. Please provide the config data to Global Search with type: ${item.type}`,
      );
      return item;
    });
  }

  /** The host marks what matches with `<b>`. Whatever else stands in its markup is shown as text or left out. */
  static highlight(item: GlobalSearchItem, key: `${GlobalSearchKey}`): TextPart[] {
    const markup = item.highlight?.[key]?.[0];
    if (markup === undefined) return [];
    const { body } = new DOMParser().parseFromString(markup, 'text/html');
    return [...body.childNodes].map(({ nodeName, textContent }) => ({ text: textContent ?? '', isMatch: nodeName === 'B' }));
  }
}
