/*
 * Shows who holds which office, the player's own row and the button that draws the salary. A
 * request goes out each time the view is enabled, and the answer comes in three stages: the begin
 * message starts an empty array, record messages append to it, and the end message draws it. The
 * player's own data is taken from the account when records arrive, so the salary button can change
 * before the list does. News about offices can trigger another request.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { NATION_RIGHT_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Label, Node, prefabRef, ref, ScrollView, withCommas } from '@/engine';
import type { Answer } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { parseColor } from '@/static_data/color';
import { NationOfficerData } from '@/static_data/NationOfficerData';
import { KitButton } from '@/theme';
import { getText } from '@/utils/getText';
import { readOfficials } from './readOfficials';

const SALARY = 0xfffb4b;

/** List of the offices and their holders, with the player's salary. */
export class NationPolicyOfficial extends UIView {
  _item = prefabRef();

  private _list = ref(ReuseScrollCtl, 'bg/scrollview');
  private _scrollView = ref(ScrollView, 'bg/scrollview');
  private _btnGet = ref(KitButton, 'bg/btnGet');
  private _btnText = ref(Label, 'bg/btnGet/label');
  private _myItem = ref(Node, 'bg/myItem');

  private _officials: NationOfficerData[] = [];
  private _own = new NationOfficerData();
  /**
   * Starts at 0, so a first list that is empty goes through refill as well.
   */
  private _shownCount = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_KING_OFFICER_INFO_BEGIN, this._onBegin);
    this.hear(Protocol.S_2_C_LOAD_KING_OFFICER_INFO, this._onOfficials);
    this.hear(Protocol.S_2_C_LOAD_KING_OFFICER_INFO_END, this._onEnd);
    this.hear(Protocol.S_2_C_GET_SALARY, this._onSalary);
    this.hear(Protocol.S_2_C_LOAD_MAIN_INFO, this._onMainInfo);
    // Stays disabled until records arrive, because the right to a salary and whether it is drawn
    // are not evaluated before then.
    this._btnGet.interactable = false;
    fillRow(this._myItem, this._own);
    const rows = new ScrollReuseData([], fillRow);
    rows.subItem = instantiate(this._item);
    // The row instantiated here is the list's pattern; this view made it and has it destroyed at
    // its end.
    this.atEnd(() => rows.subItem?.destroy());
    this._list.createScroll(rows);
  }

  override onEnable(): void {
    super.onEnable();
    this._scrollView.scrollToTop();
    this._request();
  }

  private _request(): void {
    this.watch(Protocol.C_2_S_LOAD_KING_OFFICER_INFO);
  }

  // The list

  private _onBegin(): void {
    // Assigns a new array instead of emptying the old one, so the array last handed to the list
    // does not change while records are still arriving.
    this._officials = [];
  }

  private _onOfficials({ pp }: Answer<Answers['S_2_C_LOAD_KING_OFFICER_INFO']>): void {
    // Must come before _showSalary, which reads isDrawSalary from it; the own row itself is
    // redrawn at the end message.
    this._own = Account.get().role.nation.myData;
    this._showSalary();
    this._officials.push(...readOfficials(pp));
  }

  /** Shows the complete list; one of the same length keeps its scroll position. */
  private _onEnd(): void {
    const { _list: list, _officials: officials } = this;
    if (officials.length === this._shownCount) {
      list.refill(officials);
    } else {
      list.refreshScroll(officials);
    }
    this._shownCount = officials.length;
    fillRow(this._myItem, this._own);
  }

  // The salary

  private _showSalary(): void {
    if (isPaid()) {
      this._showDrawn(this._own.isDrawSalary);
    } else {
      // Leaves the label as it was; just the button is blocked.
      this._btnGet.interactable = false;
    }
  }

  /**
   * Updates the salary. The model requests it for officials; a player who has lost his office only
   * gets the new list.
   */
  private _onMainInfo(): void {
    // Example: the own row still says office 7 and the account now says 0 without a salary right,
    // so the list is requested. Once the answer has brought office 0 into _own, the same news
    // again requests nothing.
    if (!isPaid() && this._own.officeId !== Account.get().role.nation.nationPosType) {
      this._btnGet.interactable = false;
      this._request();
    }
  }

  private _showDrawn(isDrawn: boolean): void {
    this._btnGet.interactable = !isDrawn;
    this._btnText.text = getText(isDrawn ? 'allactivity.isget' : 'politics.getmoney');
  }

  onGet(): void {
    ask(Protocol.C_2_S_GET_SALARY, {}, Protocol.S_2_C_GET_SALARY);
  }

  private _onSalary({ ret }: Answers['S_2_C_GET_SALARY']): void {
    // Another result leaves the button enabled, so the player can try again.
    if (ret === 0) {
      this._showDrawn(true);
    }
  }
}

const isPaid = () => Account.get().role.nation.hasRight(NATION_RIGHT_TYPE.SALARY);

/**
 * Fills the list's rows and the player's own row alike. Office 0 means no office: the title
 * becomes the commoner's text and takes the general text colour instead of an office colour.
 */
function fillRow(node: Node, official: NationOfficerData): void {
  const { officeId, achievement, nextAchieveStr } = official;
  const textColor = parseColor(official.textColor);
  const office = officeId ? official.officeName : getText('nation.commoner');
  const officeColor = parseColor(officeId ? official.officeColor : official.textColor);
  writeText(node, 'office', office, officeColor);
  writeText(node, 'name', official.name, textColor);
  writeText(node, 'rank', official.rank, parseColor(official.rankColor));
  writeText(node, 'achieve', `${withCommas(achievement)}/${nextAchieveStr}`, textColor);
  writeText(node, 'money', official.salaryDesc, SALARY);
}
