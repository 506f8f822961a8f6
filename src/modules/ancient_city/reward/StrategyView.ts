/*
 * Asks the server for the guides of one country, on start and after each click on a country, and
 * lists the answer in rows that the layout already holds. The last answer is kept, because a click
 * on a record finds its battle report there by index. Rows are shown, hidden and relabelled, but
 * not created.
 */
import { Account } from '@/cache/account/Account';
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { addFrame } from '@/core/common/CommonFirstUIItem';
import { View } from '@/core/common/View';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Layout, Node, prefabRef, ref } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';

const SIZE = { width: 670, height: 440 };

/** Shows how players of each country have won where the player stands. */
export class StrategyView extends View {
  _commonFirstUI = prefabRef();

  private _bg = ref(Node, 'bg');
  private _midLayout = ref(Layout, 'mid_layout');
  private _empty = ref(Node, 'empty');

  private _country = COUNTRY_TYPE.SHU;
  private _guides: Answers['S_2_C_ANCIENT_CITY_LOOKUP_GUIDE']['guides'] | null = null;

  override onLoad(): void {
    super.onLoad();
    const frame = addFrame(this._bg, this._commonFirstUI, SIZE);
    frame.downParent.active = false;
    frame.title = getText('newstrategy.title');
    frame.closeFun = () => this.onClose();
    // Hides the rows until an answer comes. An empty list also turns on the empty notice, so the
    // next line has to turn it off again: nothing is known yet.
    this._showRows([]);
    this._empty.active = false;
    this.on(EventEnum.ON_ANCIENT_GUIDES, this.onGuides);
    this.onStale(this._ask);
  }

  override start(): void {
    super.start();
    this._ask();
  }

  onCountryClick(_toggle: unknown, tag: string): void {
    // The tag is the country id as text, and the request needs a number.
    this._country = Number(tag);
    this._ask();
  }

  private _ask(): void {
    AncientCity.instance.msg.lookupGuideReq(this._country);
  }

  onGuides(guides: Answers['S_2_C_ANCIENT_CITY_LOOKUP_GUIDE']['guides']): void {
    this._guides = guides;
    this._showRows(guides.map(({ name, level }) => `${name} Lv${level}`));
  }

  private _showRows(texts: readonly string[]): void {
    for (const [index, row] of this._midLayout.node.children.entries()) {
      // With two texts, rows 0 and 1 are shown and later ones are hidden and blanked. Texts beyond
      // the number of rows are not shown.
      row.active = index < texts.length;
      writeText(row, 'label', texts[index] ?? '');
    }
    this._empty.active = texts.length === 0;
  }

  onRecordClick(_button: unknown, tag: string): void {
    // The tag is the row's index in the last answer. Before the first answer, or past the end of
    // the list, there is no guide and the click does nothing.
    const guide = this._guides?.[Number(tag)];
    if (guide) {
      Account.get().role.battle.showBattle(String(guide.report_id));
    }
  }

  onClose(): void {
    this.disposeSelf();
  }
}
