type Text = string | null | undefined;

export class StringUtil {
  static isNull(text: Text): text is null | undefined {
    return text === null || text === undefined;
  }

  static isEmpty(text: Text): boolean {
    return !text;
  }

  static isWhitespace(text: string): boolean {
    return text.trim() === '';
  }

  static isNullOrEmpty(text: Text): boolean {
    return StringUtil.isEmpty(text);
  }

  static isNullOrWhitespace(text: Text): boolean {
    return StringUtil.isNull(text) || StringUtil.isWhitespace(text);
  }

  static isNullOrEmptyOrWhitespace(text: Text): boolean {
    return StringUtil.isNullOrWhitespace(text);
  }

  /** Returns the value of a key in the query of a URL, without decoding it; null if the key is missing. */
  static getQueryValue(url: Text, key: Text): string | null {
    if (StringUtil.isNull(url) || StringUtil.isNull(key)) return null;
    const query = url.slice(url.indexOf('?') + 1);
    const pairs = query.split('&').map((pair) => pair.split('='));
    return pairs.find((pair) => pair.length === 2 && pair[0] === key)?.[1] ?? null;
  }
}
