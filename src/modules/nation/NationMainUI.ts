import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { shine } from '@/core/common/shine';
import { triumph } from '@/core/common/triumph';
import { UIView } from '@/core/common/UIView';
import { NATION_ISSUE_TYPE, NATION_POS_TYPE } from '@/core/enum/NationEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ease, Node, ref, type Toggle, tween } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { NationCourt } from './NationCourt';

/** Order that each office may give. */
const ORDERS: Partial<Record<number, NATION_ISSUE_TYPE>> = {
  [NATION_POS_TYPE.CHENG_XIANG]: NATION_ISSUE_TYPE.CHENG_XIANG,
  [NATION_POS_TYPE.DA_SI_MA]: NATION_ISSUE_TYPE.DA_SI_MA,
};
const FADE = 0.12;
/** Height from which the treasure chest drops, and the seconds of its fall. */
const [DROP, FALL] = [26, 0.16];

/** Screen of the nation: the court, with the pages of politics in front. */
export class NationMainUI extends UIView {
  private _head = ref(CommonHeadView, 'common_head_ui');
  private _court = ref(NationCourt);
  /** Each page is activated when it is first shown. */
  private _pages = ref(Node, 'board/pages');
  private _order = ref(Node);
  private _treasure = ref(Node);

  private _page = '';
  private _office = Account.get().role.nation.nationPosType;
  /** Affair whose gifts count twice. */
  private _doubled = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_MAIN_INFO, this._onMainInfo);
    this.hear(Protocol.S_2_C_LOAD_AFFAIRS, ({ doubleAffairId }) => {
      this._doubled = doubleAffairId;
    });
    this.hear(Protocol.S_2_C_CONTRIBUTE_AFFAIRS, this._onGift);
    this.hear(Protocol.S_2_C_OFFICER_ISSUE_ORDER, this._onDeed);
    this.hear(Protocol.S_2_C_GET_SALARY, this._onDeed);
    this.hear(Protocol.S_2_C_INJECT_FUNDS, this._onDeed);
    this.hear(Protocol.S_2_C_LARGESS_PLAYERS, this._onLargess);
    this.onStale(this._review);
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
    this._review();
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

  /** Shows the objects before the throne for the open page. */
  private _showCarpet(): void {
    const isOpen = this._page === 'treasury';
    if (isOpen && !this._treasure.active) {
      tween(this._treasure).by(0, { y: DROP }).by(FALL, { y: -DROP }, ease.sineIn).start();
    }
    this._treasure.active = isOpen;
    this._order.active = !isOpen && this._office in ORDERS;
  }

  // Offices

  /** Updates the offices after a gift, since they go by feats. */
  private _onGift({ ret }: Answers['S_2_C_CONTRIBUTE_AFFAIRS']): void {
    if (ret === 0) {
      this._review();
    }
  }

  /** Loads the offices anew after a refusal, since the player's right may have gone to another. */
  private _onDeed({ ret }: { ret: number }): void {
    if (ret !== 0) {
      this._review();
    }
  }

  private _onLargess(answer: Answers['S_2_C_LARGESS_PLAYERS']): void {
    if (answer.ret === 0) {
      shine(this._treasure, '5-Collect');
    }
    this._onDeed(answer);
  }

  private _review(): void {
    Account.get().role.nation.review();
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

  /** Tells the player about his new office. A lower number is a higher office. */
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
