import { UIItem } from '@/core/common/UIItem';
import { Label, Node, RichText, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { BattleSide } from '@/utils/BattleReport';
import { StringUtil } from '@/utils/StringUtil';

/** Rows of a book come one after the other: ten levels a rank, five ranks a book. */
const LEVELS = 10;
const RANKS = 5;
const RANK_COLOR = 0xffc445;
const SKILL_COLOR = 0xf3f3da;

/** The military book that a side fights with; a tap on it shows and hides what it does. */
export class MilitaryBookView extends UIItem {
  /** Pictures of the books, by their ids from 1. */
  _Frames: readonly string[] = [];
  /** Pictures of a star that is lit, and of one that is not. */
  _Star_Frames: readonly string[] = [];

  private _picture = ref(Sprite, 'button/icon');
  private _desc = ref(Node, 'desc');
  private _bookName = ref(Label, 'desc/book_name');
  private _skill = ref(RichText, 'desc/skill');
  private _wasOpen = false;

  /** Stays hidden for a side without a book. */
  show({ bookId, bookRank, bookLevel }: BattleSide): void {
    this._desc.active = false;
    this.node.active = bookId > 0;
    if (bookId <= 0) {
      return;
    }
    showAsyncImage(this._picture, this._Frames[bookId - 1] ?? '');
    const ident = bookId + RANKS * LEVELS * (bookId - 1) + LEVELS * (bookRank - 1) + bookLevel;
    const book = StaticData.instance.militaryBook.getBookInfoByIdent(ident);
    const skill = StaticData.instance.skill.getSkillById(book?.skillId ?? 0);
    this._bookName.text = `${book?.name ?? ''}  Lv${bookLevel}`;
    this._skill.text =
      StringUtil.rich(`Lv${bookRank}:`, RANK_COLOR) +
      StringUtil.rich(skill?.tooltip ?? '', SKILL_COLOR);
    for (let star = 0; star < RANKS; star++) {
      const sprite = this._desc.find(`star${star + 1}`)?.getComponent(Sprite);
      if (sprite) {
        showAsyncImage(sprite, this._Star_Frames[star < bookRank ? 0 : 1] ?? '');
      }
    }
  }

  /** Comes with every touch of the screen, also with that on the book itself. */
  close(): void {
    this._wasOpen = this._desc.active;
    this._desc.active = false;
  }

  toggle(): void {
    this._desc.active = !this._wasOpen;
  }
}
