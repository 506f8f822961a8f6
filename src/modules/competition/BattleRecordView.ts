/*
 * Requests fights of one type and shows them in pages of five rows. Asking and drawing are
 * separate: _ask sends the chosen type, and the rows are rebuilt from the shared record list once
 * the record event arrives. Turning a page sends nothing and redraws from the list already held.
 */
import { Competition } from '@/cache/competition/Competition';
import { UIView } from '@/core/common/UIView';
import { BattleRecordType } from '@/core/enum/CompetitionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Label, Node, prefabRef, ref, type Toggle } from '@/engine';
import { BattleRecordItem } from './BattleRecordItem';

const ON_PAGE = 5;
const TYPES: Readonly<Record<string, BattleRecordType>> = {
  all: BattleRecordType.ALL,
  round: BattleRecordType.ROUND,
};

/** List of fights: all of the shown zone, or those of the present stage. */
export class BattleRecordView extends UIView {
  _recordPfb = prefabRef();

  private _rows = ref(Node, 'bg/content/content_layout');
  private _nobody = ref(Node, 'bg/content/empty');
  private _pageNum = ref(Label, 'bg/page');

  private _type = BattleRecordType.ALL;
  private _page = 0;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMPETITION_ON_BATTLE_RECORD, this._onRecord);
    this.onStale(this._ask);
  }

  override start(): void {
    super.start();
    this._ask();
  }

  onTag({ node }: Toggle): void {
    // The toggle's node name is the key, so a node with a name missing from TYPES selects ALL.
    this._type = TYPES[node.name] ?? BattleRecordType.ALL;
    this._page = 0;
    this._ask();
  }

  private _ask(): void {
    Competition.instance.msg.battleRecordReq(this._type);
  }

  private _onRecord(): void {
    // A new list may be shorter than the last one: at page index 2 with 7 records there are 2
    // pages, so the index drops to 1.
    this._page = Math.min(this._page, this._pages - 1);
    this.refresh();
  }

  private get _pages(): number {
    // At least one page, so an empty list reads 1/1 and the clamps cannot yield an index of -1.
    return Math.max(1, Math.ceil(Competition.instance.msg.battleRecords.length / ON_PAGE));
  }

  refresh(): void {
    const { battleRecords } = Competition.instance.msg;
    for (const row of [...this._rows.children]) {
      row.destroy();
    }
    const first = this._page * ON_PAGE;
    for (const record of battleRecords.slice(first, first + ON_PAGE)) {
      addCopy(this._rows, this._recordPfb, BattleRecordItem).init(record);
    }
    this._pageNum.text = `${this._page + 1}/${this._pages}`;
    this._nobody.active = battleRecords.length === 0;
  }

  onLeftPage(): void {
    this._turn(-1);
  }

  onRightPage(): void {
    this._turn(1);
  }

  private _turn(step: number): void {
    // At either end the clamped page equals the present one, and no rows are rebuilt.
    const page = Math.min(Math.max(0, this._page + step), this._pages - 1);
    if (page !== this._page) {
      this._page = page;
      this.refresh();
    }
  }

  onClose(): void {
    this.disposeSelf();
  }
}
