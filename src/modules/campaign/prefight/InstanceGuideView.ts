/*
 * Shows who has beaten one enemy, as a list of records for the chosen country and a fixed row of
 * ranked places. The ids stored at opening and the chosen tab make up a request, which is sent
 * once at the start and again with each change of tab. The two answers arrive separately, and each
 * redraws its own part of the screen. The picture of the enemy is loaded beside this from the map
 * of the instance.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Label, Node, prefabRef, ref, refs, ScrollView, type Toggle } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { FieldGeneral } from './FieldGeneral';
import { GuidePassItem } from './GuidePassItem';
import { GuideRankItem } from './GuideRankItem';

const COUNTRIES = [COUNTRY_TYPE.SHU, COUNTRY_TYPE.WU, COUNTRY_TYPE.WEI];

/** Victories over an enemy by lords of each country; a tap shows the fight. */
export class InstanceGuideView extends UIView {
  _passPrefab = prefabRef();
  _rankItems = refs(GuideRankItem);

  private _figure = ref(FieldGeneral, 'panel/enemy/view/figure');
  private _tabs = ref(Node, 'panel/countries');
  private _passList = ref(ScrollView, 'panel/pass_list');
  private _passHint = ref(Node, 'panel/pass_hint');

  private _instanceId = 0;
  private _npcId = 0;
  private _country = COUNTRY_TYPE.SHU;

  override init(instanceId: number, npcId: number): void {
    this._instanceId = instanceId;
    this._npcId = npcId;
  }

  override onLoad(): void {
    super.onLoad();
    // The items read their place when they start, so it is handed out here and not in start.
    for (const [index, item] of this._rankItems.entries()) {
      item.rankIndex = index;
    }
  }

  override start(): void {
    super.start();
    // Both listeners are in place before _initCountries sends the first request.
    this.hear(Protocol.S_2_C_INSTANCE_NPC_GUIDE, this._onPassRecords);
    this.hear(Protocol.S_2_C_REMOTE_INSTANCE_NPC_GUIDE, this._onRankRecords);
    void this._showEnemy();
    this._initCountries();
  }

  private async _showEnemy(): Promise<void> {
    const file = StaticData.instance.campaign.getById(this._instanceId)?.map.file;
    const map = await StaticData.instance.readInstanceMap(`instance/${file}`);
    const npc = map?.getObjectById(this._npcId);
    // The view may have been closed while the map was being read, so it is checked again before
    // the figure is touched.
    if (npc && this.isValid) {
      this._figure.show(withoutExtension(npc.headIcon));
    }
  }

  /** The player's own country comes first. */
  private _initCountries(): void {
    const own = Account.get().role.countryId;
    // The comparison only lifts the own country and leaves the others in their order: for WEI the
    // result is WEI, SHU, WU. The constant itself is not reordered, because toSorted returns a new
    // array.
    const countries = COUNTRIES.toSorted(
      (one, other) => Number(other === own) - Number(one === own),
    );
    for (const [index, tab] of this._tabs.children.entries()) {
      const label = tab.getComponentInChildren(Label);
      if (label) {
        label.text = getText(`prefight.country${countries[index]}`);
      }
      // The name of the tab carries the country id, which _onCountry turns back into a number.
      tab.name = String(countries[index]);
    }
    this._country = countries[0];
    this._ask();
  }

  _onCountry({ node }: Toggle): void {
    this._country = Number(node.name);
    this._ask();
  }

  private _ask(): void {
    const { _instanceId: instance_id, _npcId: npc_id, _country: country_id } = this;
    const request = { instance_id, npc_id, country_id };
    this.watch(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_GUIDE, request);
    this.watch(Protocol.C_2_S_REMOTE_INSTANCE_NPC_GUIDE, request);
  }

  private _onPassRecords({ npc_guide_ary }: Answers['S_2_C_INSTANCE_NPC_GUIDE']): void {
    this._passHint.active = npc_guide_ary.length === 0;
    // An answer replaces the whole list, so the rows of the former country go first.
    this._passList.content?.destroyChildren();
    for (const record of npc_guide_ary) {
      const node = instantiate(this._passPrefab);
      const item = node.getComponent(GuidePassItem);
      if (item) {
        // The country goes in before the record, since a row that has already started draws as
        // soon as the record is set.
        item.country = this._country;
        item.data = record;
      }
      this._passList.content?.addChild(node);
    }
  }

  private _onRankRecords({ npc_guide_ary }: Answers['S_2_C_REMOTE_INSTANCE_NPC_GUIDE']): void {
    for (const [index, item] of this._rankItems.entries()) {
      // Places beyond the end of the answer become free: with two records, the items from index 2
      // on get null.
      item.data = npc_guide_ary[index] ?? null;
    }
  }
}
