import { Account } from '@/cache/account/Account';
import { Competition } from '@/cache/competition/Competition';
import { UIItem } from '@/core/common/UIItem';
import { COUNTRY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { getActivityCostData } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** Why something cannot be exchanged. */
export enum CompetitionExLimit {
  OK,
  LEVEL,
  COUNTRY,
  RANK,
}

/** Offer in the server's format. */
export interface ExchangeRow {
  readonly reward: readonly [type: REWARD_GOODS_TYPE, id: number, count: number];
  readonly price: number;
  /** Lowest rank that can buy it; 0 for everybody. */
  readonly rank: number;
  /** Key of its list on the server. */
  levelKey?: number;
  index?: number;
}

const EVERY_COUNTRY = 4;
/** Country numbers in the table of generals. */
const CAMPS: Partial<Record<number, number>> = {
  [COUNTRY_TYPE.SHU]: 2,
  [COUNTRY_TYPE.WU]: 3,
  [COUNTRY_TYPE.WEI]: 1,
};

/** Offer in an exchange of the competition. */
export class ExchangeGood extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _quality = ref(Node, 'quality');
  private _mask = ref(Node, 'mask');
  private _num = ref(Label, 'num');
  private _price = ref(Label, 'price');

  private _data: ExchangeRow | null = null;
  private _exLimit = CompetitionExLimit.OK;

  get data(): ExchangeRow | null {
    return this._data;
  }

  get exLimit(): CompetitionExLimit {
    return this._exLimit;
  }

  /** The level of its group is 0 when the player has reached it. */
  override init(row: ExchangeRow, groupLevel: number): void {
    this._data = row;
    const goods = getActivityCostData(row.reward);
    showAsyncImage(this._icon, goods.icon);
    this._quality.color = goods.color;
    this._num.text = inShort(goods.num);
    this._price.text = row.price;
    this._mask.active = false;
    if (groupLevel > 0) {
      this._limit(CompetitionExLimit.LEVEL);
    } else if (!isForCountry(row)) {
      this._limit(CompetitionExLimit.COUNTRY);
    }
  }

  /** The player's rank is known now. */
  refresh(): void {
    const history = Competition.instance.getExchangeHistroy();
    const rank = this._data?.rank ?? 0;
    if (history && rank > 0 && (history.rank === 0 || history.rank > rank)) {
      this._limit(CompetitionExLimit.RANK);
    }
  }

  private _limit(limit: CompetitionExLimit): void {
    this._exLimit = limit;
    this._mask.active = true;
  }
}

/** Looks of generals serve their own country only. */
function isForCountry({ reward: [type, id] }: ExchangeRow): boolean {
  if (type !== REWARD_GOODS_TYPE.GENERAL_SKIN) {
    return true;
  }
  const { generalSkin, generalLinkCfg, general } = StaticData.instance;
  const link = generalLinkCfg.getItemById(generalSkin.getItemById(id)?.generalId ?? 0);
  const camp = general.getItemById(Number(link?.general.split('|')[0]))?.camp ?? EVERY_COUNTRY;
  const { countryId } = Account.get().role;
  return camp === EVERY_COUNTRY || camp === (CAMPS[countryId] ?? countryId);
}
