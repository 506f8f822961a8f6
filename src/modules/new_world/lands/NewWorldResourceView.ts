/*
 * Shows one page of lands together with the player's remaining actions and his waiting time. The
 * page control, a separate screen, announces a page; _onPage then fades out the old lands and asks
 * for the new ones, and _onLands builds or updates the items when the answer comes. News of single
 * lands, the player's own deeds and the end of a land's time lead to fresh requests instead of
 * local guesses. The items in _items belong to the current page, and an empty list means that they
 * have to be built.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { CountDown } from '@/core/common/CountDown';
import { flyGoods } from '@/core/common/countGoods';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Label, Node, prefabRef, ref, stopTweens, tween } from '@/engine';
import { goHome, goToMap } from '@/modules/new_world/ways';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { NationalWarResOccupyInfo } from '@/network/protocol/ProtocolNewWorld';
import { OCCUPATIONS, PLUNDERS, PRICE_OF_VIGOUR } from '@/rules/lands';
import { landsOnPage } from '@/static_data/resourceLands';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { NewWorldLandItem } from './NewWorldLandItem';

const HARVEST = [REWARD_GOODS_TYPE.FOOD, REWARD_GOODS_TYPE.COIN] as const;
/** Seconds of the transition between two pages, and the distance that lands rise. */
const TURN = 0.12;
const RISE = 8;
/** Seconds after its time within which the server clears a land. */
const HARVEST_DELAY = 1;

/** Lands of the new world, one valley a page. */
export class NewWorldResourceView extends UIView {
  _landPfb = prefabRef();

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _lands = ref(Node, 'lands');
  private _occupations = ref(Label, 'occupations/num');
  private _plunders = ref(Label, 'plunders/num');
  private _rest = ref(Label, 'rest/num');
  private _hasten = ref(Node, 'hasten');

  /**
   * Stays 0 until the page control announces its first page.
   */
  private _page = 0;
  private _items: NewWorldLandItem[] = [];
  private readonly _restCountDown = new CountDown(
    this,
    (left) => this._showRest(left),
    () => this._showRest(0),
  );

  override onLoad(): void {
    super.onLoad();
    this._head.initData(goToMap, HARVEST);
    this.on(EventEnum.NEW_WORLD_RES_LAND_PAGE_CHANGE, this._onPage);
    this.on(EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE, this._showOwn);
    this.on(EventEnum.NEW_WORLD_RES_LAND_PLUNDER_UPDATE, this._showOwn);
    this.hear(Protocol.S_2_C_NEWWORLD_OCCUPY_MINE, this._onOccupied);
    // These answers do not contain the land, and news of it may reach only others.
    this.hear(Protocol.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE, this._askAnew);
    this.hear(Protocol.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE, this._askAnew);
    // After a plunder only the valley is asked for, not the player's own record.
    this.hear(Protocol.S_2_C_NEWWORLD_PLUNDER_MINE, this._askForLands);
    this.hear(Protocol.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE, this._onLands);
    this.hear(Protocol.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST, this._onLandChanged);
    this.hear(Protocol.S_2_C_NEWWORLD_MINE_EARNING, this._onHarvest);
  }

  override start(): void {
    super.start();
    // The control announces its page when it starts, and that triggers the first request for
    // lands. The listener for it was registered in onLoad, so the announcement is not missed.
    this._showPages();
    this._askForOwn();
    this._showOwn();
    this._tellHarvest();
  }

  override onRaised(): void {
    this._showPages();
  }

  override onRestart(): void {
    this._showPages();
  }

  override onDestroy(): void {
    super.onDestroy();
    // The page control is not a child of this view and would stay on the screen without this call.
    UIManager.instance.hide(ViewModule.NEW_WORLD_PAGE_VIEW);
    Connection.get().send(Protocol.C_2_S_NEWWORLD_QUIT_RESOURCE_LAYER);
  }

  /** Opens the page control, a screen of its own above this one. */
  private _showPages(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_PAGE_VIEW);
  }

  // The lands of a page

  private _onPage(page: number): void {
    this._page = page;
    // What is there fades out: the answer brings new ones, also for the same page.
    this._items = [];
    this._askForLands();
    stopTweens(this._lands);
    tween(this._lands).to(TURN, { opacity: 0 }).start();
  }

  private _askForLands(): void {
    this.watch(Protocol.C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE, { index: this._page });
  }

  private _onLands({ index, occupy_info_ary }: Answers['S_2_C_NEWWORLD_MINE_INFO_BY_PAGE']): void {
    // A player who turns pages quickly gets answers for pages he has already left.
    if (index !== this._page) {
      return;
    }
    // Items of this page are updated in place, without a transition. An empty list yields
    // undefined here, which differs from the index and so leads to a rebuild.
    if (this._items[0]?.page !== index) {
      this._makeItems();
    }
    for (const item of this._items) {
      const info = occupy_info_ary.find(({ ident }) => ident === item.ident);
      // A land that the answer does not list gets a blank record, so that it does not go on
      // showing its former workers.
      item.show(info ?? new NationalWarResOccupyInfo());
    }
  }

  private _makeItems(): void {
    const { _lands: lands } = this;
    lands.destroyChildren();
    this._items = landsOnPage(this._page).flatMap((row) => {
      const item = addCopy(lands, this._landPfb, NewWorldLandItem);
      item.init(row, this._page);
      // The request waits a moment after the land's time is over, as an immediate one could still
      // bring the old workers.
      item.onHarvest = () => this.scheduleOnce(() => this._askAnew(), HARVEST_DELAY);
      return item ?? [];
    });
    // The fade-out of _onPage may still be running if the answer comes within its 0.12 seconds,
    // and would work against the fade-in.
    stopTweens(lands);
    Object.assign(lands, { opacity: 0, y: -RISE });
    tween(lands).to(TURN, { opacity: 255, y: 0 }).start();
  }

  private _onLandChanged(news: Answers['S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST']): void {
    const { index, occupy_info } = news;
    if (index === this._page) {
      this._items.find(({ ident }) => ident === occupy_info.ident)?.show(occupy_info);
    }
    // This check stands outside the one for the page, since the player's land can be on a page
    // that is not on show.
    if (Account.get().role.newWorld.lands.isOwn(index, occupy_info.ident)) {
      // He may have been driven away.
      this._askForOwn();
    }
  }

  // Player's remaining actions

  private _askForOwn(): void {
    this.watch(Protocol.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO);
  }

  /**
   * Asks for the lands and for the player's record, after he has taken one or the time of one is
   * over.
   */
  private _askAnew(): void {
    this._askForOwn();
    this._askForLands();
  }

  private _onOccupied({ result }: Answers['S_2_C_NEWWORLD_OCCUPY_MINE']): void {
    this._showOwn();
    // Any other result means that he did not get the land, so nothing has to be asked for.
    if (result === 0) {
      this._askAnew();
    }
  }

  private _showOwn(): void {
    const { personalRes, resAttackTime } = Account.get().role.newWorld;
    this._occupations.text = `${personalRes?.occupy_num ?? 0}/${OCCUPATIONS}`;
    // Without a record the plunders stay blank, while the occupations above show 0.
    this._plunders.text = personalRes ? `${personalRes.plunder_num}/${PLUNDERS}` : '';
    if (!this._restCountDown.run(resAttackTime)) {
      this._showRest(0);
    }
    // Which land is the player's own may have changed, so the items are marked again.
    for (const item of this._items) {
      item.mark();
    }
  }

  private _showRest(left: number): void {
    this._rest.text = DateTimeUtil.downTime(left);
    // onHasten reads this flag again before it pays, so it serves as the record of whether there
    // is still a wait.
    this._hasten.active = left > 0;
  }

  /** Flies the harvest from the player's land to the head bar, if the land is on this page. */
  private _onHarvest(): void {
    const { lands } = Account.get().role.newWorld;
    const land = this._items.find(({ page, ident }) => lands.isOwn(page, ident));
    const chips = this._head.node.find('item_layout')?.children ?? [];
    // A kind and its chip are paired by position, so the head bar has to list the goods in the
    // order of HARVEST, with which it was set up in onLoad.
    HARVEST.forEach((kind, index) => {
      if (land && chips[index]) {
        flyGoods(kind, land.node.toWorld(), chips[index].toWorld());
      }
    });
    this._tellHarvest();
  }

  private _tellHarvest(): void {
    Account.get().role.newWorld.lands.tellHarvest();
  }

  // Buttons

  onHasten(): void {
    const option = new MessageBoxOption(getText('newWorld.land.cd.ask', PRICE_OF_VIGOUR));
    option.cost = PRICE_OF_VIGOUR;
    option.success = () => {
      // The waiting time may have ended while the question was open.
      if (this.isValid && this._hasten.active) {
        const { C_2_S_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD } = Protocol;
        const { S_2_C_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD } = Protocol;
        ask(C_2_S_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD, {}, S_2_C_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD);
      }
    };
    MessageBox.Show(option);
  }

  onNotices(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_NOTICE_VIEW);
  }

  onArea(): void {
    goHome();
  }
}
