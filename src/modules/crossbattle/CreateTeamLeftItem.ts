/*
 * Shows the tabs of the two raids, the camps of the chosen raid on a mountain and the progress
 * made there. Events about progress and teams lead to updateData, which reads the raid from
 * CrossBattle, rebuilds the camps if the raid has changed and refreshes them, the bar and the
 * purchase button. Taps on a tab or on the purchase only send requests; what is shown follows from
 * the state in CrossBattle.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { onScreen } from '@/core/common/onScreen';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { RaidBattle } from '@/core/enum/CrossBattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  Button,
  instantiate,
  Label,
  Node,
  ProgressBar,
  prefabRef,
  ref,
  type Toggle,
} from '@/engine';
import { ATTACKS, PRICE_OF_ATTACKS } from '@/rules/raid';
import { StaticData } from '@/static_data/StaticData';
import { KitTab } from '@/theme/KitTab';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { RaidProItem } from './RaidProItem';

/** The hills of the camps, from the foot of the mountain to its top. */
const SLOPE = [
  [772, 356],
  [614, 362],
  [288, 362],
  [130, 356],
  [206, 268],
  [370, 274],
  [534, 274],
  [700, 268],
] as const;
/**
 * With the eight places of the slope these make room for ten camps; the crowded layout makes room
 * for twelve.
 */
const TOP = [
  [594, 188],
  [450, 158],
] as const;
/** Layout for a raid with more targets. */
const CROWDED_TOP = [
  [640, 190],
  [510, 196],
  [380, 190],
  [450, 110],
] as const;

/** The two raids, and how far the player has come in the chosen one. */
export class CreateTeamLeftItem extends UIItem {
  _proPfb = prefabRef();

  private _easy = ref(KitTab, 'toggles/easy');
  private _hard = ref(KitTab, 'toggles/hard');
  private _objects = ref(Node, 'objects');
  private _progress = ref(Label, 'progress');
  private _bar = ref(ProgressBar, 'progress_bg');
  private _buyTimes = ref(Button, 'buy_times');

  private _battleID = 0;
  private _items: RaidProItem[] = [];

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROSSBATTLE_UPDATE_PROGRESS, this.updateData);
    this.on(EventEnum.CROSSBATTLE_UPDATE_TEAMLIST, this.updateData);
    this.on(EventEnum.CROSSBATTLE_HAS_NEW_TEAM, this.updateData);
    this.on(EventEnum.CROSSBATTLE_LEAVE_TEAM, this.updateData);
    this.updateData();
  }

  /** A player in a team sees its raid alone. */
  updateData(): void {
    const { instance: raid } = CrossBattle;
    // Until a raid has been entered the id is 0 or unset, and the easy raid is shown.
    const battleID = raid.battleID || RaidBattle.SHAN_YUE;
    const isHard = battleID === RaidBattle.NAN_MAN;
    // Set silently because this only shows the state, whereas a player's change of tab sends a
    // request in onModeClick.
    (isHard ? this._hard : this._easy).setSilently(true);
    this._easy.interactable = !raid.hasTeam() || !isHard;
    this._hard.interactable = !raid.hasTeam() || isHard;
    // The nodes are built anew only for another raid. The field starts at 0, so the first call
    // builds them; later calls for the same raid just refresh the items below.
    if (battleID !== this._battleID) {
      this._showObjects(battleID);
    }
    for (const item of this._items) {
      item.updateData();
    }
    const { passCount, max } = raid.calPassCount(raid.getProgress(battleID), battleID);
    this._progress.text = `${passCount}/${max}`;
    // With 3 of 10 camps beaten the label reads 3/10 and the bar stands at 0.3. A raid without
    // camps gives max 0, and the check avoids dividing by it.
    this._bar.progress = max > 0 ? passCount / max : 0;
    const record = raid.progress?.battleProgress.find(({ battleId }) => battleId === battleID);
    // Attacks are sold once, and only to players who have used some.
    const isUsed = record?.npcAttackNum.some(({ num }) => num < ATTACKS) ?? false;
    // Without a record isUsed is false, so the button stays off until progress for this raid has
    // come.
    this._buyTimes.interactable = isUsed && record?.reset === 0;
  }

  private _showObjects(battleID: number): void {
    this._battleID = battleID;
    this._objects.destroyChildren();
    const rows = CrossBattle.instance.getRaidObjects(battleID);
    // Ten rows still fit the normal top; from eleven on the crowded one is taken. Rows after the
    // twelfth have no place and are cut off by the slice below.
    const hills = [...SLOPE, ...(rows.length > SLOPE.length + TOP.length ? CROWDED_TOP : TOP)];
    this._items = rows.slice(0, hills.length).flatMap((row, index) => {
      const node = instantiate(this._proPfb);
      const [x, y] = hills[index];
      node.position = onScreen(x, y);
      this._objects.addChild(node);
      const item = node.getComponent(RaidProItem);
      // The index also picks the camp's bit in the progress, so it must be the row's position in
      // the raid, not a number of the layout.
      item?.init(row, index, battleID);
      return item ?? [];
    });
  }

  /** The tabs turn once the server has let the player in. */
  onModeClick({ node }: Toggle): void {
    const { SHAN_YUE, NAN_MAN } = RaidBattle;
    CrossBattle.instance.msg.enterBattleReq(node.name === 'hard' ? NAN_MAN : SHAN_YUE);
    // The tap has already moved the toggle; this puts it back to the raid that CrossBattle holds
    // until the answer comes.
    this.updateData();
  }

  onBuyTimes(): void {
    const name = StaticData.instance.raidCfgJson.getItemById(this._battleID)?.name ?? '';
    const price = StringUtil.rich(PRICE_OF_ATTACKS, ColorConfig.DARK_GOLD);
    const option = new MessageBoxOption(
      StringUtil.format(getText('crossBattle.buyAttacks'), price, name),
    );
    option.cost = PRICE_OF_ATTACKS;
    // The request is sent from the box's callback, so the tap on the button alone buys nothing.
    option.success = () => CrossBattle.instance.msg.buyTimesReq();
    MessageBox.Show(option);
  }

  /** The flags that can fall there. */
  onFlags(): void {
    UIManager.instance.open(ViewModule.CROSSBATTLE_PRE_DROP_FLAG_VIEW);
  }
}
