import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { shine } from '@/core/common/shine';
import { triumph } from '@/core/common/triumph';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { NATION_ISSUE_TYPE, NATION_POS_TYPE } from '@/core/enum/NationEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Node, ref, type Toggle, tween } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { NationCourt } from './NationCourt';

/** The orders that offices give. */
const ORDERS: Partial<Record<number, NATION_ISSUE_TYPE>> = {
  [NATION_POS_TYPE.CHENG_XIANG]: NATION_ISSUE_TYPE.CHENG_XIANG,
  [NATION_POS_TYPE.DA_SI_MA]: NATION_ISSUE_TYPE.DA_SI_MA,
};
const FADE = 0.12;

/** The player before his king: the court is in session over the pages of politics. */
export class NationMainUI extends UIView {
  private _head = ref(CommonHeadView, 'common_head_ui');
  private _court = ref(NationCourt);
  /** Each comes to life when it is first looked at. */
  private _pages = ref(Node);
  private _order = ref(Node);
  private _treasure = ref(Node);

  private _page = '';
  private _office = Account.get().role.nation.nationPosType;
  /** The affair whose gifts count twice. */
  private _doubled = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_MAIN_INFO, this._onMainInfo);
    this.hear(Protocol.S_2_C_LOAD_AFFAIRS, ({ doubleAffairId }) => {
      this._doubled = doubleAffairId;
    });
    // Offices go by feats, and what was refused may be the right of another by now.
    this.hear(Protocol.S_2_C_CONTRIBUTE_AFFAIRS, ({ ret }) => this._reviewIf(ret === 0));
    this.hear(Protocol.S_2_C_OFFICER_ISSUE_ORDER, ({ ret }) => this._reviewIf(ret !== 0));
    this.hear(Protocol.S_2_C_GET_SALARY, ({ ret }) => this._reviewIf(ret !== 0));
    this.hear(Protocol.S_2_C_INJECT_FUNDS, ({ ret }) => this._reviewIf(ret !== 0));
    this.hear(Protocol.S_2_C_LARGESS_PLAYERS, this._onLargess);
    this.on(EventEnum.ROLE_LOAD, () => this._reviewIf(true));
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
    this._head.closeBtn.on('click', this.disposeSelf, this);
    this._show('affairs');
  }

  // The pages

  onPage({ node }: Toggle): void {
    this._show(node.name);
    this._reviewIf(true);
  }

  private _show(name: string): void {
    this._page = name;
    for (const page of this._pages.children) {
      page.active = page.name === name;
    }
    this._pages.opacity = 0;
    tween(this._pages).to(FADE, { opacity: 255 }).start();
    this._showCarpet();
  }

  /** What stands before the throne. */
  private _showCarpet(): void {
    this._treasure.active = this._page === 'treasury';
    this._order.active = !this._treasure.active && this._office in ORDERS;
  }

  private _onLargess({ ret }: Answers['S_2_C_LARGESS_PLAYERS']): void {
    if (ret === 0) {
      shine(this._treasure, '5-Collect');
    }
    this._reviewIf(ret !== 0);
  }

  // Offices

  private _reviewIf(isNeeded: boolean): void {
    if (isNeeded) {
      Account.get().role.nation.review();
    }
  }

  private _onMainInfo({ ret, officer }: Answers['S_2_C_LOAD_MAIN_INFO']): void {
    const former = this._office;
    this._office = Account.get().role.nation.nationPosType;
    this._court.refresh();
    this._showCarpet();
    if (ret === 0 && officer !== former) {
      this._tellChange(officer, former);
    }
  }

  /** The lower its number, the higher an office is. */
  private _tellChange(office: number, former: number): void {
    const name = StaticData.instance.nationPosJson.getOfficeAttrById(office, 'name') ?? '';
    if (office && (office < former || !former)) {
      triumph(this._court.seatOf(office) ?? this._pages, getText('nation.appointed', name));
    } else {
      warn(office ? 'nation.overtaken' : 'nation.dismissed', name);
    }
  }

  onOrder(): void {
    const issueType = ORDERS[this._office];
    if (!issueType) {
      return;
    }
    const affair = StaticData.instance.affairsJson.getItemById(this._doubled)?.name;
    const question =
      issueType === NATION_ISSUE_TYPE.CHENG_XIANG
        ? getText('nation.order.politics.ask', affair ?? getText('nation.tab.affairs'))
        : getText('nation.order.war.ask');
    MessageBox.Show(question, '', () => {
      ask(Protocol.C_2_S_OFFICER_ISSUE_ORDER, { issueType }, Protocol.S_2_C_OFFICER_ISSUE_ORDER);
    });
  }
}
