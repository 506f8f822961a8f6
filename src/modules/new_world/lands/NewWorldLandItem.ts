/*
 * Draws one land from two sources: init places it by its static row, and show fills in the state
 * that the server sends. init has to run first, since the number, type and page used later come
 * from it. Two countdowns then keep the time and the guard current between server messages. On a
 * tap the item passes itself to the panel, which reads its type, number and state.
 */
import { Account } from '@/cache/account/Account';
import { countryOf } from '@/config/CountryConfig';
import { CountDown } from '@/core/common/CountDown';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { RedLandType } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, Picture, ref } from '@/engine';
import type { NationalWarResOccupyInfo } from '@/network/protocol/ProtocolNewWorld';
import { LAND_PLACES } from '@/rules/lands';
import type { ResourceLandRow } from '@/static_data/RLRes1Json';
import { KitSprite } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';

const SCENE = 'ui/scenes/lands/estate/';
/**
 * Folder names for the picture: a big land with 2 workers shown uses ui/scenes/lands/estate/big/2.
 */
const KINDS: Readonly<Record<number, string>> = {
  [RedLandType.HUGE]: 'huge',
  [RedLandType.BIG]: 'big',
  [RedLandType.SMALL]: 'small',
};

/** Left edge of the name, with and without a country's seal before it. */
const [BESIDE_SEAL, LEFT] = [-82, -112];

/** Land in the valley with its owner, its workers and its remaining time. A tap opens its panel. */
export class NewWorldLandItem extends UIItem {
  json!: ResourceLandRow;
  /** Present state; null until the server has sent it. */
  data: NationalWarResOccupyInfo | null = null;

  /** Called when the time of its workers is over. */
  onHarvest = (): void => {};

  private _estate = ref(Picture, 'estate');
  private _men = ref(Node, 'men');
  private _invitation = ref(Node, 'invitation');
  private _ownRing = ref(Node, 'own_ring');
  private _occupy = ref(Node, 'occupy');
  private _flag = ref(Picture, 'flag');
  private _guard = ref(Node, 'guard');
  private _plate = ref(KitSprite, 'plate');
  private _seal = ref(Node, 'plate/seal');
  private _country = ref(Label, 'plate/seal/label');
  private _name = ref(Label, 'plate/name');
  private _holders = ref(Label, 'plate/holders');
  private _owner = ref(Label, 'plate/owner');
  private _free = ref(Node, 'plate/free');
  private _time = ref(Label, 'plate/time');

  private _page = 0;
  /**
   * Writes the time as it runs; at the end it clears the text before telling the listener in
   * onHarvest.
   */
  private readonly _work = new CountDown(
    this,
    (left) => this._showTime(DateTimeUtil.downTime(left)),
    () => {
      this._showTime('');
      this.onHarvest();
    },
  );
  /**
   * Needs no work per tick, as only the end of the protection changes the picture.
   */
  private readonly _protection = new CountDown(
    this,
    () => {},
    () => {
      this._guard.active = false;
    },
  );

  get ident(): number {
    // Converted so that strict comparisons with numbers from the server hold.
    return Number(this.json.ident);
  }

  get page(): number {
    return this._page;
  }

  get type(): RedLandType {
    return Number(this.json.type);
  }

  override init(json: ResourceLandRow, page: number): void {
    this.json = json;
    this._page = page;
    this._name.text = json.name;
    // The row counts from the top left with y downwards, the node from the centre with y upwards:
    // 640, 360 becomes 0, 0 and 740, 260 becomes 100, 100.
    this.node.setPosition(json.x - 640, 360 - json.y);
  }

  /** The server has told how it stands there. */
  show(data: NationalWarResOccupyInfo): void {
    // Compared before the old state is replaced. The first state never counts as news, so the
    // flags do not all pop when the lands load.
    const isNews = this.data !== null && this.data.name !== data.name;
    this.data = data;
    this._showWork(data);
    this._showOwner(data);
    this.mark();
    // An empty name means that nobody took the land, so there is nothing to celebrate.
    if (isNews && data.name) {
      pop(this._flag.node);
    }
  }

  /** Marks a free land that the player can take, and his own. */
  mark(): void {
    // Depends on the account as well as on the land, so the marks can go stale when the player
    // takes or loses a land elsewhere.
    const { personalRes, lands } = Account.get().role.newWorld;
    const isOwn = lands.isOwn(this._page, this.ident);
    // Without a state from the server the comparison with 0 fails, and the land is not offered.
    const isOpen = this.data?.occupier_num === 0 && !lands.hasLand;
    this._invitation.active = isOpen && (personalRes?.occupy_num ?? 0) > 0;
    this._occupy.active = this._invitation.active;
    this._ownRing.active = isOwn;
    this._plate.part = isOwn ? 'ui/kit/listRowOwn' : 'ui/kit/plate';
  }

  onTap(): void {
    const { NEW_WORLD_LAND_INFO_VIEW, NEW_WORLD_SINGLE_LAND_INFO_VIEW } = ViewModule;
    // A small land has a single place and therefore a panel of its own.
    const isSmall = this.type === RedLandType.SMALL;
    UIManager.instance.open(
      isSmall ? NEW_WORLD_SINGLE_LAND_INFO_VIEW : NEW_WORLD_LAND_INFO_VIEW,
      this,
    );
  }

  private _showWork({ occupier_num, protect_time, end_time }: NationalWarResOccupyInfo): void {
    const places = this.type === RedLandType.SMALL ? 1 : LAND_PLACES;
    // Capped so that picture and text stay within the places: 3 reported on a small land gives 1
    // and the text 1/1.
    const workers = Math.min(occupier_num, places);
    this._estate.path = `${SCENE}${KINDS[this.type]}/${workers}`;
    // Shows the first men up to the number of workers and hides the rest, whatever was shown
    // before.
    this._men.children.forEach((man, index) => {
      man.active = index < workers;
    });
    this._holders.text = `${workers}/${places}`;
    // The result of run tells whether the protection still lasts; the countdown hides the guard
    // later.
    this._guard.active = this._protection.run(protect_time);
    // Without a running countdown no tick replaces the old time, so it is cleared here.
    if (!this._work.run(end_time)) {
      this._showTime('');
    }
  }

  private _showOwner({ name, country_id }: NationalWarResOccupyInfo): void {
    const country = countryOf(country_id);
    // Ids above 0 are countries; 0 stands for a land that nobody holds.
    const isHeld = country_id > 0;
    this._flag.node.active = isHeld;
    this._seal.active = isHeld;
    this._free.active = !isHeld;
    // The name moves 30 to the left when no seal stands before it.
    this._name.node.x = isHeld ? BESIDE_SEAL : LEFT;
    this._owner.text = name;
    this._country.text = country.seal;
    // A free land keeps its former flag picture, which is hidden above.
    if (isHeld) {
      this._flag.path = `ui/scenes/marks/flag/${country.name}`;
    }
  }

  private _showTime(text: string): void {
    this._time.text = text;
  }
}
