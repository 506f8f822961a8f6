import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { RaidBattle } from '@/core/enum/CrossBattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, Node, ProgressBar, prefabRef, ref, type Toggle } from '@/engine';
import { ATTACKS, PRICE_OF_ATTACKS } from '@/rules/raid';
import { StaticData } from '@/static_data/StaticData';
import { KitButton } from '@/theme';
import { KitTab } from '@/theme/KitTab';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { RaidProItem } from './RaidProItem';

const COLUMNS = 2;
const COLUMN_WIDTH = 172;
/** The height for the objects of a raid, however many there are. */
const ROOM = 156;
const MOST_STEP = 31;

/** The two raids, and how far the player has come in the chosen one. */
export class CreateTeamLeftItem extends UIItem {
  _proPfb = prefabRef();

  private _easy = ref(KitTab, 'toggles/easy');
  private _hard = ref(KitTab, 'toggles/hard');
  private _objects = ref(Node, 'objects');
  private _progress = ref(Label, 'progress');
  private _bar = ref(ProgressBar, 'progress_bg');
  private _buyTimes = ref(KitButton, 'buy_times');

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
    const battleID = raid.battleID || RaidBattle.SHAN_YUE;
    const isHard = battleID === RaidBattle.NAN_MAN;
    (isHard ? this._hard : this._easy).setSilently(true);
    this._easy.interactable = !raid.hasTeam() || !isHard;
    this._hard.interactable = !raid.hasTeam() || isHard;
    if (battleID !== this._battleID) {
      this._showObjects(battleID);
    }
    for (const item of this._items) {
      item.updateData();
    }
    const { passCount, max } = raid.calPassCount(raid.getProgress(battleID), battleID);
    this._progress.text = `${passCount}/${max}`;
    this._bar.progress = max > 0 ? passCount / max : 0;
    const record = raid.progress?.battleProgress.find(({ battleId }) => battleId === battleID);
    // They are sold once, and nobody pays for what he still has.
    const isUsed = record?.npcAttackNum.some(({ num }) => num < ATTACKS) ?? false;
    this._buyTimes.interactable = isUsed && record?.reset === 0;
  }

  private _showObjects(battleID: number): void {
    this._battleID = battleID;
    this._objects.destroyChildren();
    const rows = CrossBattle.instance.getRaidObjects(battleID);
    const step = Math.min(MOST_STEP, ROOM / Math.ceil(rows.length / COLUMNS));
    this._items = rows.flatMap((row, index) => {
      const node = instantiate(this._proPfb);
      const column = index % COLUMNS;
      node.setPosition(column * COLUMN_WIDTH, -Math.floor(index / COLUMNS) * step);
      this._objects.addChild(node);
      const item = node.getComponent(RaidProItem);
      item?.init(row, index, battleID);
      return item ?? [];
    });
  }

  /** The tabs turn once the server has let the player in. */
  onModeClick({ node }: Toggle): void {
    const { SHAN_YUE, NAN_MAN } = RaidBattle;
    CrossBattle.instance.msg.enterBattleReq(node.name === 'hard' ? NAN_MAN : SHAN_YUE);
    this.updateData();
  }

  onBuyTimes(): void {
    const name = StaticData.instance.raidCfgJson.getItemById(this._battleID)?.name ?? '';
    const price = StringUtil.rich(PRICE_OF_ATTACKS, ColorConfig.DARK_GOLD);
    const option = new MessageBoxOption(
      StringUtil.format(getText('crossBattle.buyAttacks'), price, name),
    );
    option.cost = PRICE_OF_ATTACKS;
    option.success = () => CrossBattle.instance.msg.buyTimesReq();
    MessageBox.Show(option);
  }

  /** The flags that can fall there. */
  onFlags(): void {
    UIManager.instance.open(ViewModule.CROSSBATTLE_PRE_DROP_FLAG_VIEW);
  }
}
