import { BaseStaticDataJson, type KeyedRows, type TextContent } from './BaseStaticDataJson';

export interface DispatchTaskRow {
  ident: number;
  name: string;
  /** The grade of the tasks that can have it. */
  grade: number;
  /** The arms that it asks for, joined by ",". */
  soldierType: string;
  /** The picture that it shares with others. */
  scene: number;
  /** Order for the generals, and the report of the first one afterwards. */
  Content: TextContent[];
}

interface DispatchTaskFile {
  /** Texts for additional finds, and for a reduced reward. */
  Luck: KeyedRows<TextContent>;
  Half: KeyedRows<TextContent>;
}

/** The tasks for which generals are dispatched, and what is told on their return. */
export class DispatchTaskJson extends BaseStaticDataJson<DispatchTaskRow, DispatchTaskFile> {
  static readonly FILE_NAME = 'DispatchTask';
  protected readonly topKey = 'Task';

  /** Line of a text with several; equal numbers give the same one. */
  getLine(kind: keyof DispatchTaskFile, number: number): string {
    const lines = Object.values(this._data[kind]);
    return lines[number % lines.length]?.content ?? '';
  }
}
