/*
 * Fills the player's own screen from the cached role and keeps its parts current through events.
 * `start` draws name, portrait, open features and office at once, while the lord's level bar waits
 * for UPDATE_MASTER_ALL_INFO and the titles wait for their server message. Those two take
 * different paths: `_onMasterInfo` reads the cache after an event, but `_onTitles` works on the
 * message itself. The button handlers change nothing on the screen directly; they open other
 * screens or send a request.
 */
import { Account } from '@/cache/account/Account';
import { ArenaCountry } from '@/config/CountryConfig';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { RoleTitleEnum } from '@/core/enum/RoleEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, type PointerInput, ProgressBar, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { outOf } from '@/utils/outOf';

/** The player himself: his portrait, his rank as a lord, his office and titles, and the way to his other screens. */
export class RoleAttrView extends UIView {
  /** Pictures of the ranks 1, 2 and 3. */
  _rankIconAry: readonly string[] = [];

  private _nameLabel = ref(Label);
  private _lbLevel = ref(Label);
  private _countryIcon = ref(Sprite);
  private _headPic = ref(Sprite);
  /**
   * This box and its closed twin are shown in turn, never together; the two office boxes below
   * work the same way.
   */
  private _majestyBox = ref(Node);
  private _closedMajestyBox = ref(Node);
  private _lbMajestyLv = ref(Label);
  private _lbMajestyExp = ref(Label);
  private _majestyBar = ref(ProgressBar);
  private _redPoint = ref(Node);
  private _officeBox = ref(Node);
  private _closedOfficeBox = ref(Node);
  private _lbOffice = ref(Label);
  private _officerBtn = ref(Node, 'container/content/titleBox/title_node/officer_btn');
  private _athleticsBtn = ref(Node, 'container/content/titleBox/title_node/athletics_rank_btn');
  private _tournamentBtn = ref(Node, 'container/content/titleBox/title_node/tournament_rank_btn');
  private _noTitle = ref(Node, 'container/content/titleBox/no_title');
  private _changeNameBtn = ref(Node);
  private _accountBtn = ref(Node);

  override start(): void {
    super.start();
    // The account button depends on what the platform's SDK offers, not on the player's level.
    this._accountBtn.active = SDKMgr.instance.hasOnekeyRegister();
    this._showRole();
    this._showPortrait();
    this._applyLevel();
    this._showOffice();
    // Listeners come before the two watches at the end, so that data arriving at once finds its
    // handler.
    this.hear(Protocol.S_2_C_MASTER_TITLE_INFO, this._onTitles);
    this.on(EventEnum.UPDATE_MASTER_ALL_INFO, this._onMasterInfo);
    this.on(EventEnum.OFFICER_UPDATE, this._showOffice);
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this._showRole);
    this.on(EventEnum.UPDATE_MASTER_AVATAR_SUCCESS, this._showPortrait);
    this.watch(Protocol.C_2_S_MASTER_LOAD_ALL_INFO);
    this.watch(Protocol.C_2_S_MASTER_TITLE_INFO);
  }

  // Buttons

  /** Opens the screen that a button names, such as "SETTING_VIEW". */
  onOpen(_event: PointerInput, view: keyof typeof ViewModule): void {
    // A name set on a button must match a key of `ViewModule` exactly, because the type is checked
    // just for calls made in code.
    UIManager.instance.open(ViewModule[view]);
  }

  /**
   * The menu group of this module also supplies the tabs of `RoleAttrPointView`.
   */
  onSkills(): void {
    UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
  }

  onRecharge(): void {
    Account.get().role.pay.goToPay();
  }

  /** Puts on a title, a `RoleTitleEnum`. */
  onTitle(_event: PointerInput, title: string): void {
    // The button hands over its title as text, so "2" is sent as the number 2. The answer has the
    // same message type that `_onTitles` listens for, and that method draws the worn title.
    ask(
      Protocol.C_2_S_MASTER_TITLE_SELECT,
      { title: Number(title) },
      Protocol.S_2_C_MASTER_TITLE_INFO,
    );
  }

  // Display

  private _showRole(): void {
    const { accName, level, countryId } = Account.get().role;
    this._nameLabel.text = accName;
    this._lbLevel.text = level;
    showAsyncImage(this._countryIcon, ArenaCountry.getCountryFlag(countryId));
  }

  private _showPortrait(): void {
    const { imgType, imgId } = Account.get().role.master;
    // A portrait without a picture passes on an empty path instead of undefined.
    showAsyncImage(this._headPic, Formula.generalIcon(imgType, imgId) ?? '');
  }

  private _applyLevel(): void {
    const { level, supremacy } = Account.get().role;
    // Whether the lord's box is open is decided by the supremacy functions, whereas office and
    // change of name depend on the role's level.
    const isLord = supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.MAIN_CITY_LEVEL, false);
    // Both level limits are inclusive: a feature opens at the very level that the config names.
    const hasOffice = level >= CommonConfig.OFFICE_OPEN_LEVEL;
    this._changeNameBtn.active = level >= CommonConfig.CHANGE_NAME_OPEN_LEVEL;
    this._majestyBox.active = isLord;
    this._closedMajestyBox.active = !isLord;
    this._officeBox.active = hasOffice;
    this._closedOfficeBox.active = !hasOffice;
  }

  private _showOffice(): void {
    const { prestigeInfo } = Account.get().role;
    // Without prestige information the lookup is skipped, and without a matching office the label
    // keeps its present text. A later OFFICER_UPDATE runs this again.
    const office =
      prestigeInfo && StaticData.instance.prestigeConfig.getOfficerByExp(prestigeInfo.exp);
    if (office) {
      this._lbOffice.text = office.name;
    }
  }

  private _onMasterInfo(): void {
    const { masterInfo, isRedPoint } = Account.get().role.master;
    // The event can find the cache still empty; the box then stays as it is.
    if (!masterInfo) {
      return;
    }
    const { master_level, exp } = masterInfo;
    const total = Formula.getMasterTotalExp(master_level);
    this._lbMajestyLv.text = master_level;
    this._lbMajestyExp.text = outOf(exp, total);
    // The bar takes a fraction, so 30 experience of a total of 120 gives 0.25.
    this._majestyBar.progress = exp / total;
    this._redPoint.active = isRedPoint;
  }

  /**
   * `select` holds a single value, so at most one of the three buttons gets the mark of the worn
   * title.
   */
  private _onTitles(info: Answers['S_2_C_MASTER_TITLE_INFO']): void {
    const { select, officer, athletics_rank, tournament_rank } = info;
    this._showTitle(this._officerBtn, officer, select === RoleTitleEnum.OFFICER);
    this._showTitle(this._athleticsBtn, athletics_rank, select === RoleTitleEnum.ATHLETICS_RANK);
    this._showTitle(this._tournamentBtn, tournament_rank, select === RoleTitleEnum.TOURNAMENT_RANK);
    // The note appears when none of the three ranks is from 1 to 3. Ranks 0, 4 and 2 keep it
    // hidden, because the 2 counts.
    this._noTitle.active = ![officer, athletics_rank, tournament_rank].some(isTitled);
  }

  /** The title of the tournament always has the same picture. */
  private _showTitle(button: Node, rank: number, isWorn: boolean): void {
    const icon = button.find('icon')?.getComponent(Sprite);
    const flag = button.find('flag');
    button.active = isTitled(rank);
    if (icon && button !== this._tournamentBtn) {
      // Rank 1 has its picture at index 0. This line also runs for buttons that were just hidden,
      // where rank 0 would read index -1; the fallback turns that into an empty path.
      showAsyncImage(icon, this._rankIconAry[rank - 1] ?? '');
    }
    if (flag) {
      flag.active = isWorn;
    }
  }
}

/** Whether a rank has a title, as the first three do. */
function isTitled(rank: number): boolean {
  // Rank 0 and ranks from 4 on count as having no title, which hides the button.
  return rank >= 1 && rank <= 3;
}
