/*
 * Shows what the role's shared spy model holds for one city and passes the player's wishes back to
 * it. Opening the screen asks the model to look at the city, and the found event then rebuilds the
 * list from its records. The selection lives in the list items alone, so the attack button is
 * worked out from them again after each rebuild or choice. The search button depends on both the
 * searches left and the running countdown.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import { CountDown } from '@/core/common/CountDown';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { SpyInfoItem } from './SpyInfoItem';

/**
 * Spies found in a city of the player's country, with the buttons to search for more and to attack
 * them.
 */
export class SearchSpyView extends UIView {
  _itemPrefab = prefabRef();

  private _search = ref(Button, 'search');
  private _atk = ref(Button, 'atk');
  private _searchTimeValue = ref(Label, 'search_time_value');
  private _searchNumValue = ref(Label, 'search_num_value');
  private _content = ref(Node, 'scroll/view/content');
  private _empty = ref(Node, 'empty');

  private _cityId = 0;
  /** Seconds until the city can be searched again. */
  private _left = 0;
  /**
   * Both callbacks end in _showRest, so the finishing call with 0 is what sets _left to zero and
   * can free the search button.
   */
  private readonly _rest = new CountDown(
    this,
    (left) => this._showRest(left),
    () => this._showRest(0),
  );

  override init(cityId: number): void {
    this._cityId = cityId;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.NEW_WORLD_SPY_FOUND, this._onFound);
    this.on(EventEnum.NEW_WORLD_SPY_SEEK_TIME, this._showCounts);
    this.on(EventEnum.NEW_WORLD_ATTACK_SUC, this._onCityTaken);
    // Hidden until the first result, since an empty list means nothing before then.
    this._empty.active = false;
    this._showRest(0);
    this._refreshAttack();
    // Comes after the listeners are registered, so that the answer finds them in place.
    this._spy.look(this._cityId);
  }

  override updateView(cityId: number): void {
    this.init(cityId);
    this._spy.look(cityId);
  }

  onSearch(): void {
    this._spy.search(this._cityId);
  }

  onAttack(): void {
    if (this._chosen) {
      this._spy.attack(this._cityId, this._chosen.index);
    }
  }

  onChoose(): void {
    this._refreshAttack();
  }

  private get _spy() {
    return Account.get().role.newWorld.spy;
  }

  private get _items(): SpyInfoItem[] {
    return this._content.getComponentsInChildren(SpyInfoItem);
  }

  private get _chosen(): SpyInfoItem | undefined {
    return this._items.find(({ isChosen }) => isChosen);
  }

  /** Updates the list, and keeps the selection. */
  private _onFound(): void {
    // Must be read before the items are destroyed, because nothing else remembers the selection.
    const chosen = this._chosen?.index;
    this._content.destroyChildren();
    for (const info of this._spy.found) {
      const node = instantiate(this._itemPrefab);
      const item = node.getComponent(SpyInfoItem)!;
      item.init(info);
      item.isChosen = info.index === chosen;
      this._content.addChild(node);
    }
    this._empty.active = !this._spy.found.length;
    this._refreshAttack();
    // If no countdown starts, the rest is reset here, or an old value in _left would keep the
    // search locked.
    if (!this._rest.run(this._spy.searchTime)) {
      this._showRest(0);
    }
  }

  private _refreshAttack(): void {
    // Without a selection the comparison is undefined === false, so the button stays off, as it
    // does for a spy already attacked.
    this._atk.interactable = this._chosen?.isAttacked === false;
  }

  private _showRest(left: number): void {
    this._left = left;
    this._searchTimeValue.text = DateTimeUtil.downTime(left);
    this._showCounts();
  }

  private _showCounts(): void {
    const { leftSeekNum } = this._spy.data;
    this._searchNumValue.text = `${leftSeekNum}/${CommonConfig.BASE_SEEK_NUM}`;
    // With 2 searches left and 30 seconds to wait the button is off; at 0 seconds it comes on.
    this._search.interactable = leftSeekNum > 0 && this._left === 0;
  }

  /** Closes the screen when the city is lost to another country. */
  private _onCityTaken({ cityId, countryId }: Payload<EventEnum.NEW_WORLD_ATTACK_SUC>): void {
    if (cityId === this._cityId && countryId !== Account.get().role.countryId) {
      this.disposeSelf();
    }
  }
}
