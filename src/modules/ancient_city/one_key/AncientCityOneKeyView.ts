/*
 * Lets the player set up a run of automatic explorations and starts it. onLoad fills the toggles
 * and the count from the config of AncientCity, and the handlers then write each change straight
 * into that same object. Each new count passes through _setTimes, which keeps it within what the
 * day allows. onExplore hands the config to saveConfig and then to the view that is opened for the
 * run.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { AncientCityOneKeyConfig, BuyStrategy } from '@/cache/ancient_city/AncientCityOneKeyConfig';
import { View } from '@/core/common/View';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite, SpriteFrame, Toggle } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

/** The lines that are switched on and off, by the names of their nodes. */
const CHOICES: Readonly<Record<string, BuyStrategy>> = {
  buy_times: BuyStrategy.BUY_TIMES,
  enter_secret: BuyStrategy.ENTER_SECRET,
  agree_challenge: BuyStrategy.AGREE_CHALLENGE,
  jade_merchant: BuyStrategy.BUY_JADE_MERCHANT,
  gold_merchant: BuyStrategy.BUY_GOLD_MERCHANT,
};

/** Settings of automatic explorations for the selected city. */
export class AncientCityOneKeyView extends View {
  private _picture = ref(Sprite, 'panel/picture');
  private _cityName = ref(Label, 'panel/city_name/label');
  private _nums = ref(Label, 'panel/exp_time_parent/nums');
  private _choices = ref(Node, 'panel/scroll/view/content/option_1');
  private _silks = ref(Node, 'panel/scroll/view/content/option_2');

  private _config = new AncientCityOneKeyConfig();

  override onLoad(): void {
    super.onLoad();
    this._config = AncientCity.instance.getConfig();
    const { curCityId } = AncientCity.instance;
    const name = StaticData.instance.ancientCity.getItemById(curCityId)?.name ?? '';
    // Puts each character on a line of its own, so the name reads downwards. Spreading splits by
    // code points, which keeps surrogate pairs whole.
    this._cityName.text = [...name].join('\n');
    loadFor(this, `ui/scenes/ancient_pass/${curCityId}`, SpriteFrame, (leaf) => {
      this._picture.spriteFrame = leaf;
    });
    for (const [line, strategy] of Object.entries(CHOICES)) {
      this._toggleOf(this._choices, line)?.setSilently(this._config.getBuyStrategy(strategy));
    }
    this._toggleOf(this._silks, `silk_${this._config.silk}`)?.setSilently(true);
    this._setTimes(this._config.times);
  }

  private _toggleOf(group: Node, name: string): Toggle | null {
    return group.find(name)?.getComponent(Toggle) ?? null;
  }

  // The number of explorations

  /** Remaining number of today, including the purchases that the player allows. */
  private get _most(): number {
    const { leftTimes, leftBuyTimes } = AncientCity.instance;
    const mayBuy = this._config.getBuyStrategy(BuyStrategy.BUY_TIMES);
    // At least 1 even when nothing is left, so the range in _setTimes is never empty. With 3
    // explorations left and 5 to buy this gives 8 if purchases are allowed, else 3.
    return Math.max(1, leftTimes + (mayBuy ? leftBuyTimes : 0));
  }

  private _setTimes(times: number): void {
    this._config.times = Math.min(Math.max(1, times), this._most);
    this._nums.text = this._config.times;
  }

  onExploreNumClick(_button: unknown, step: string): void {
    // The step comes as text and may be negative; a step past either end leaves the count at that
    // end.
    this._setTimes(this._config.times + Number(step));
  }

  onMaxClick(): void {
    this._setTimes(this._most);
  }

  // Decisions

  onChoice({ node, isChecked }: Toggle): void {
    this._config.setBuyStrategy(CHOICES[node.name], isChecked);
    // Switching purchases off can lower the limit, so the count is clamped again: 8 falls back to
    // 3. Switching them on leaves the count as it is.
    this._setTimes(this._config.times);
  }

  onSilk(_toggle: Toggle, silk: string): void {
    this._config.silk = Number(silk);
  }

  onExplore(): void {
    const { instance: city } = AncientCity;
    const mayBuy = this._config.getBuyStrategy(BuyStrategy.BUY_TIMES);
    // The check applies only when purchases are ruled out; with them allowed the run may start
    // with no explorations left.
    if (!mayBuy && !city.exploreTimesCheck()) {
      return;
    }
    city.saveConfig(this._config);
    this.disposeSelf();
    UIManager.instance.open(ViewModule.ANCIENT_CITY_ONE_KEY_REWARD, this._config);
  }

  onClose(): void {
    this.disposeSelf();
  }
}
