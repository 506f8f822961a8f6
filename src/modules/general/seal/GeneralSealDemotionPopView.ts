/*
 * Shows what a reset of one senior seal gives back and sends the request once the player confirms.
 * init must come before start, since it stores the seal and the end of the cooldown that the
 * ticking button reads. The server's answer, not the click, closes the popup, so it stays open
 * until the reply has come.
 */
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { Button, Label, Node, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { demotionReturns } from '@/rules/seals';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { insigniaFrom } from './costText';
import { levelOfSenior, type SeniorSeal } from './GeneralSealLeftBigItem';

/** Takes a senior seal back to its first level, for most of what its levels have cost. */
export class GeneralSealDemotionPopView extends UIView {
  private _picture = ref(Sprite, 'panel/headNode/sp');
  private _topNode = ref(Node, 'panel/topNode');
  private _downNode = ref(Node, 'panel/downNode');
  private _button = ref(Button, 'panel/demotionBtn');
  private _buttonLabel = ref(Label, 'panel/demotionBtn/lb');

  private _seal!: SeniorSeal;
  private _cooldownEnd = 0;

  override init(seal: SeniorSeal, cooldownEnd: number): void {
    this._seal = seal;
    this._cooldownEnd = cooldownEnd;
    const level = levelOfSenior(seal);
    // The cost of a step comes from insigniaFrom, and a step without a price counts as 0 so that
    // the sum stays a number.
    const { num, tigerAmulet } = demotionReturns(level, (step) => insigniaFrom(step) ?? 0);
    showAsyncImage(this._picture, picturePath(seal.icon));
    writeText(this._topNode, 'nameLb0', seal.name);
    writeText(this._topNode, 'nameLb1', seal.name);
    writeText(this._topNode, 'lvlLb0', `LV.${level}`);
    writeText(this._topNode, 'lvlLb1', 'LV.1');
    writeText(this._downNode, 'item0/numLb', getText('dialog.gift.text19') + num);
    writeText(
      this._downNode,
      'item1/numLb',
      `${getText('general.seal.intensify.tip.0')}*${tigerAmulet}`,
    );
    // The amulet line is hidden when nothing of that kind comes back, or it would read as *0.
    this._downNode.find('item1')!.active = tigerAmulet > 0;
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_MEDAL_REBUILD, () => this.disposeSelf());
    // Drawn once by hand, so the button has its state before the first tick.
    this._showCooldown();
    this.schedule(() => this._showCooldown(), 1);
  }

  private _showCooldown(): void {
    // Rounded up so the button stays shut through the last fraction: with an end of 1000 and a
    // time of 999.4 it gives 1, and at 1000 it gives 0 and the button opens.
    const seconds = Math.ceil(this._cooldownEnd - KeepAlive.instance.serverUTCTime);
    this._button.interactable = seconds <= 0;
    this._buttonLabel.text =
      seconds > 0 ? DateTimeUtil.downTime(seconds) : getText('seal.intensify.demotion');
  }

  onDemotion(): void {
    const { ident: medal_id, name } = this._seal;
    MessageBox.Show(getText('seal.demotion.ask', name), '', () => {
      ask(Protocol.C_2_S_MEDAL_REBUILD, { medal_id }, Protocol.S_2_C_MEDAL_REBUILD);
    });
  }
}
