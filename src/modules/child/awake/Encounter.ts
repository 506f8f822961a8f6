import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { CHILD_PANEL_TYPE } from '@/core/enum/ChildEnum';
import { CONFIDANT_TALK_EVENT as Happening } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ConfidantData } from '@/static_data/ConfidantData';
import type { SpecialOutcomeRow } from '@/static_data/SpeicalEvtJson';
import { StaticData } from '@/static_data/StaticData';

/** Dialogue of a special event, whose result depends on the child's character. */
export class Encounter {
  private _isEnding = false;

  constructor(
    private readonly _id: number,
    private readonly _child: ChildData,
  ) {}

  get outcome(): SpecialOutcomeRow | undefined {
    const { speicalEvtJson } = StaticData.instance;
    // Undefined if the event has no row for this character, so callers must allow for that.
    return speicalEvtJson.getTypeMap(this._id).get(this._child.characterId);
  }

  begin(): void {
    this._say(0, Happening.CHILD_AWAKE_SPE);
  }

  /** Shows the next line, and returns false after the last one. */
  goOn(): boolean {
    const hasEnd = !this._isEnding && this._lines.length > 1;
    if (hasEnd) {
      this._isEnding = true;
      this._say(1, Happening.CHILD_AWAKE_SPE_FINISH);
    }
    return hasEnd;
  }

  private get _lines() {
    return StaticData.instance.speicalEvtJson.getContentList(this._id);
  }

  private _say(line: number, talkEvent: Happening): void {
    const event = StaticData.instance.speicalEvtJson.getItemById(this._id);
    // A missing row or line gives empty texts here instead of an exception. `talkEvent` is what
    // tells the first line from the closing one.
    const data = Object.assign(new ConfidantData(), {
      id: this._id,
      name: event?.name ?? '',
      filePath: `ui/scenes/awakening/met/${this._id}`,
      talkDesc: this._lines[line]?.content ?? '',
      event,
      talkEvent,
    });
    const { TALK_PANEL: type } = CHILD_PANEL_TYPE;
    EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, { type, data });
  }
}
