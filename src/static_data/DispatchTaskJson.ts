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
  /** What is to be done, and what the first general tells afterwards. */
  Content: TextContent[];
}

interface DispatchTaskFile {
  /** How a thing was found by the way, and why only half of the prize was brought home. */
  Luck: KeyedRows<TextContent>;
  Half: KeyedRows<TextContent>;
}

/** The tasks for which generals are dispatched, and what is told on their return. */
export class DispatchTaskJson extends BaseStaticDataJson<DispatchTaskRow, DispatchTaskFile> {
  static readonly FILE_NAME = 'DispatchTask';
  protected readonly topKey = 'Task';

  /** One of several lines: the same number always gives the same one. */
  getLine(kind: keyof DispatchTaskFile, number: number): string {
    const lines = Object.values(this._data[kind]);
    return lines[number % lines.length]?.content ?? '';
  }
}
