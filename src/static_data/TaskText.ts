/*
 * Finds a task's description by text id, among plain texts or texts made of pieces, and gives an
 * empty string when the searched kinds lack it.
 */
import { TaskTextEnum } from '@/core/enum/TaskEnum';
import type { TextContent } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

interface TaskTexts {
  SimpleText?: { ident: string; content: string }[];
  HyperText?: { ident: string; String: TextContent[] }[];
}

/** The descriptions of the main and target tasks. */
export class TaskText extends StaticDataInfo<TaskTexts> {
  static readonly FILE_NAME = 'TaskText';

  /** The text of one kind, or with `NONE` of either, simple texts first. */
  getTaskTextById(id: string, kind = TaskTextEnum.NONE): string {
    const simple = kind === TaskTextEnum.HYPER_TEXT ? undefined : this._findSimpleText(id);
    // A simple text that is found but empty still counts as found, so the hyper texts are not
    // searched for it.
    if (simple !== undefined || kind === TaskTextEnum.SIMPLE_TEXT) {
      return simple ?? '';
    }
    return this._joinHyperText(id);
  }

  private _findSimpleText(id: string): string | undefined {
    return this._data.SimpleText?.find((text) => text.ident === id)?.content;
  }

  private _joinHyperText(id: string): string {
    const text = this._data.HyperText?.find((text) => text.ident === id);
    // Pieces join without a separator: "Go " and "home" give "Go home".
    return (text?.String ?? []).map((piece) => piece.content).join('');
  }
}
