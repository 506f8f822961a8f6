/*
 * Keeps one settings object per chore type of the static tables and exchanges them with the server
 * as a single JSON text. Incoming texts update these objects in place, screens may change them
 * too, and saving writes them all back.
 */
import type { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from '@/utils/StringUtil';
import { AssistantData, type ChoreSetting } from './AssistantData';
import { Model } from './Model';

/** Repeats daily chores by the player's settings. */
export class Assistant extends Model {
  private readonly _settingInfoMap = new Map<number, AssistantData>();

  constructor() {
    super('Assistant');
    this.hear(Protocol.S_2_C_ASSISTANT_SETTING, this._onAssistantSetting);
  }

  clear(): void {}

  /** The settings of all chores that there are. */
  get settingInfoMap(): ReadonlyMap<number, AssistantData> {
    // Filled on first use, so the static tables must be loaded by then. Later reads return the
    // same objects, which keeps changes made by screens.
    if (this._settingInfoMap.size === 0) {
      for (const { ident } of Object.values(StaticData.instance.types.getAssistantTypes())) {
        this._settingInfoMap.set(ident, new AssistantData(ident));
      }
    }
    return this._settingInfoMap;
  }

  getSettingInfoById(ident: ASSISTANT_TYPE): AssistantData | undefined {
    return this.settingInfoMap.get(ident);
  }

  /** Sends the settings of all chores, whichever has changed. */
  saveSettingData(): void {
    const settings = [...this.settingInfoMap].map(([ident, { jsonData }]) => [ident, jsonData]);
    const settingInfo = JSON.stringify(Object.fromEntries(settings));
    const settingInfoLen = StringUtil.stringUTFLen(settingInfo);
    Connection.get().send(Protocol.C_2_S_ASSISTANT_SETTING, { settingInfoLen, settingInfo });
  }

  /**
   * Chores that the text leaves out keep their settings, and idents without a table entry are
   * skipped. A chore that is named is replaced whole: without `open` it is switched off.
   */
  private _onAssistantSetting({ settingInfo }: Answers['S_2_C_ASSISTANT_SETTING']): void {
    for (const [ident, setting] of Object.entries(readSettings(settingInfo))) {
      this.settingInfoMap.get(Number(ident))?.setData(setting);
    }
  }
}

/** A text that is none changes nothing. */
function readSettings(text: string): Record<string, ChoreSetting | null> {
  try {
    // The text "null" parses without an error, so it needs the fallback; an empty text throws
    // instead.
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
