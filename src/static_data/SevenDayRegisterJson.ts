import type { TextContent } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

interface SevenDayTexts {
  SimpleText: { ident: string; content: string }[];
  /** Texts in two pieces, with the task's count between them. */
  HyperText: { ident: string; String: [TextContent, TextContent] }[];
}

/** The titles and descriptions of the tasks of the first seven days. */
export class SevenDayRegisterJson extends StaticDataInfo<SevenDayTexts> {
  static readonly FILE_NAME = 'SevenDayRegister';

  getTextByIdent(ident: string): string {
    return this._data.SimpleText.find((text) => text.ident === ident)?.content ?? '';
  }

  /** The text with "{0}" in the place of the count. */
  getHyperTextByIdent(ident: string): string {
    return this._data.HyperText.filter((text) => text.ident === ident)
      .map(({ String: [before, after] }) => `${before.content}{0}${after.content}`)
      .join('');
  }
}
