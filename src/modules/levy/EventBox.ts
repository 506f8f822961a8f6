import { VexaPath } from '@/config/VexaPath';
import { writeText } from '@/core/common/writeText';
import { Component, Label, Node, Picture, ref } from '@/engine';
import type { LevyEventRow, LevyOptionRow } from '@/static_data/CollectionEventConfig';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { TownsPerson } from './TownsPerson';

/** Lost favour, light enough for a green button. */
const FEWER = 0xffa58f;
/** The most in a row. */
const LETTERS = 13;
const OPTIONS = [
  ['select_a', 'A:'],
  ['select_b', 'B:'],
] as const;

/** Event with its visitor, his request, and two answers. */
export class EventBox extends Component {
  private _person = ref(TownsPerson, 'person');
  private _board = ref(Node, 'board');
  private _content = ref(Label, 'board/event_content');

  private _event: LevyEventRow | null = null;

  /** Shows an event, or an empty room without one. */
  show(event: LevyEventRow | null): void {
    this._event = event;
    this.node.active = event !== null;
    if (!event) {
      return;
    }
    this._person.show(event.npc);
    writeText(this._board, 'event_title', `<${event.name}>`);
    this._write(event.Content[0].content);
    for (const [index, [name, letter]] of OPTIONS.entries()) {
      const { label, Reward, popularity } = event.Option[index];
      writeText(this._board, `${name}/name`, letter + label);
      const people = `${popularity < 0 ? '' : '+'}${popularity}`;
      writeText(this._board, `${name}/people`, people, popularity < 0 ? FEWER : INK.cream);
      for (const [place, picture] of this._signsOf(name).entries()) {
        picture.node.active = place < Reward.length;
        if (place < Reward.length) {
          const path = `${VexaPath.IMAGES_UI}common/icon/res_${Reward[place].costType}`;
          showAsyncImage(picture, path);
        }
      }
    }
  }

  /** The first or second option of whatever is shown. */
  optionOf(number: number): LevyOptionRow | null {
    return this._event?.Option[number - 1] ?? null;
  }

  /** Marks one of the options, or with 0 none. */
  check(number: number): void {
    for (const [index, [name]] of OPTIONS.entries()) {
      const mark = this._board.find(`${name}/checked`);
      if (mark) {
        mark.active = index === number - 1;
      }
    }
  }

  /** Breaks the text into lines of similar length. */
  private _write(words: string): void {
    const rows = Math.ceil(words.length / LETTERS);
    this._content.maxWidth = Math.ceil(words.length / rows + 0.5) * this._content.fontSize;
    this._content.text = words;
  }

  private _signsOf(option: string): Picture[] {
    return this._board.find(`${option}/signs`)?.getComponentsInChildren(Picture) ?? [];
  }
}
