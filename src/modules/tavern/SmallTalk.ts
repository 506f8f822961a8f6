import type { TavernNpcData } from '@/cache/tavern/TavernNpcData';
import { TAVERN_NPC_TYPE } from '@/core/enum/TavernEnum';
import { Component, Label, Node, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { MathUtil } from '@/utils/MathUtil';
import type { Seat } from './seatOf';
import type { TavernNpcItem } from './TavernNpcItem';

const PAUSE = 4;
const LETTER = 20;
const MARGIN = 40;
/** Longer lines take two rows. */
const ONE_ROW = 13;
const ROW = 26;
const HEIGHT = 66;
/** Largest distance of a bubble from the middle. */
const REACH = 628;
const ABOVE_TABLE = 226;
/** Distance from a bubble's end to its tail. */
const TAIL = 20;

/** Talks between the guests: two at a time, for a while. */
export class SmallTalk extends Component {
  private readonly _bubbles = [0, 1].map((index) => ref(Node, `bubble_${index}`));
  private readonly _lines = [0, 1].map((index) => ref(Label, `bubble_${index}/label`));

  /** Present guests. */
  guests: () => readonly TavernNpcItem[] = () => [];

  private _last: readonly TavernNpcItem[] = [];

  override onEnable(): void {
    this.hush();
    this.schedule(this._speak, PAUSE);
    this.scheduleOnce(this._speak, 0.8);
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  /** Ends the talk: the speaker has left, or sits elsewhere now. */
  hush(): void {
    for (const bubble of this._bubbles) {
      bubble.active = false;
    }
  }

  private readonly _speak = (): void => {
    this.hush();
    const guests = this.guests().filter((guest) => !this._last.includes(guest));
    // One speaker on each side, so that their bubbles do not overlap.
    this._last = [-1, 1].flatMap((side) => {
      const there = guests.filter(({ seat }) => seat && sideOf(seat) === side);
      return there.length > 0 ? [there[MathUtil.randomRangeInt(0, there.length - 1)]] : [];
    });
    for (const [index, guest] of this._last.entries()) {
      const { npcData, seat } = guest;
      if (npcData && seat) {
        this._show(index, seat, lineOf(npcData));
        guest.drink();
      }
    }
  };

  /** Bubbles reach outwards. */
  private _show(index: number, seat: Seat, line: string): void {
    const bubble = this._bubbles[index];
    const { node: label } = this._lines[index];
    const rows = line.length > ONE_ROW ? 2 : 1;
    const side = sideOf(seat);
    const width = Math.ceil(line.length / rows + rows - 1) * LETTER + MARGIN;
    const height = HEIGHT + (rows - 1) * ROW;
    const middle = Math.abs(seat.x) + width / 2 - TAIL;
    bubble.setSize(width, height);
    bubble.scaleX = side;
    label.scaleX = side;
    this._lines[index].maxWidth = width - MARGIN + 4;
    this._lines[index].text = line;
    bubble.setPosition(
      side * Math.min(middle, REACH - width / 2),
      seat.y + ABOVE_TABLE * seat.scale + height / 2,
    );
    bubble.active = true;
  }
}

const sideOf = ({ x }: Seat): number => (x < 0 ? -1 : 1);

/** Line of a guest that differs from his words to the player. */
function lineOf({ npcType, npcId, name }: TavernNpcData): string {
  const { npcDialog, generalTalkJson } = StaticData.instance;
  if (npcType === TAVERN_NPC_TYPE.GENERAL) {
    return generalTalkJson.getRandomTalkStr(name);
  }
  const lines = npcDialog.getItemById(npcId)?.Content ?? [];
  return lines[MathUtil.randomRangeInt(1, lines.length - 1)]?.content ?? '';
}
