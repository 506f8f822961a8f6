/*
 * Asks the server for the history of the lands and lists it. The answer comes as one or more BEGIN
 * messages, which are only collected, and an END message, which brings the address of the reports
 * and puts the collected list on show. The handlers are registered in onLoad, before start sends
 * the request.
 */
import { addFrame } from '@/core/common/CommonFirstUIItem';
import { fillInTurns } from '@/core/common/fillInTurns';
import { View } from '@/core/common/View';
import { addCopy, Node, prefabRef, ref, ScrollView } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { NationalWarOccupyResInfo } from '@/network/protocol/ProtocolNewWorld';
import { getText } from '@/utils/getText';
import { NewWorldNoticeItem } from './NewWorldNoticeItem';

/** Number of visible lines. */
const IN_VIEW = 6;

/** History of the lands in the new world. */
export class NewWorldNoticeView extends View {
  _commonFirstUI = prefabRef();
  _contentItem = prefabRef();

  private _bg = ref(Node, 'bg');
  private _scroll = ref(ScrollView, 'scroll');
  private _empty = ref(Node, 'empty');

  private _occupyInfos: readonly NationalWarOccupyResInfo[] = [];
  /** Parts of a list whose end has not come yet. */
  private _comingInfos: NationalWarOccupyResInfo[] = [];
  private _reportAdd = '';

  /** Address of the fights' reports. */
  get reportAdd(): string {
    return this._reportAdd;
  }

  override onLoad(): void {
    super.onLoad();
    this._regist();
    this._initUI();
  }

  override start(): void {
    this.onStale(this._ask);
    this._ask();
  }

  private _ask(): void {
    // A list that was cut off leaves its parts behind; without this the new answer would be added
    // to them and lines would appear twice.
    this._comingInfos = [];
    Connection.get().send(Protocol.C_2_S_NEWWORLD_REQUEST_MINE_INFO);
  }

  override updateView(): void {
    this.updateData();
  }

  private _regist(): void {
    this.hear(Protocol.S_2_C_NEWWORLD_MINE_INFO_BEGIN, this._mineInfoBegin);
    this.hear(Protocol.S_2_C_NEWWORLD_MINE_INFO_END, this._mineInfoEnd);
  }

  private _initUI(): void {
    const frame = addFrame(this._bg, this._commonFirstUI);
    frame.title = getText('gamesimple.run.title');
    frame.downParent.active = false;
    frame.closeFun = () => this.disposeSelf();
  }

  private _mineInfoBegin(answer: Answers['S_2_C_NEWWORLD_MINE_INFO_BEGIN']): void {
    this._comingInfos.push(...answer.occupy_info_ary);
  }

  private _mineInfoEnd({ add_ress }: Answers['S_2_C_NEWWORLD_MINE_INFO_END']): void {
    // The address has to be stored before updateData runs, as each row takes it along for its
    // report.
    this._reportAdd = add_ress;
    this._occupyInfos = this._comingInfos;
    // A new array is needed here: emptying the old one in place would also empty the list that was
    // just put on show.
    this._comingInfos = [];
    this.updateData();
  }

  updateData(): void {
    const { content } = this._scroll;
    content?.destroyChildren();
    this._empty.active = this._occupyInfos.length === 0;
    fillInTurns(this, this._occupyInfos, IN_VIEW, (info) => {
      addCopy(content, this._contentItem, NewWorldNoticeItem).updateData(info, this._reportAdd);
    });
  }
}
