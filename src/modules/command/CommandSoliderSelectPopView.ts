/*
 * Lays out a card for each force on offer, shows the text and rates of the selected one and sends
 * the choice to the server. The selection runs from a toggle through forceOf to the card's force
 * and is held in _chosen until onConfirm reads it.
 */
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { addCopy, Label, Node, prefabRef, ref, type Toggle, ToggleGroup } from '@/engine';
import { showRates } from '@/modules/general/arm/rates';
import { Protocol } from '@/network/protocol/Protocol';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { refusedByForces } from './army/forceWishes';
import { CommandSoldierCard } from './CommandSoldierCard';

/** Gives a general the command of one of the elite forces that suit him. */
export class CommandSoliderSelectPopView extends UIView {
  _cardPrefab = prefabRef();

  private _forces = ref(ToggleGroup, 'container/forces');
  private _descLb = ref(Label, 'container/desc');
  private _rates = ref(Node, 'container/rates');

  private _generalId = 0;
  private _chosen: CommandSoldierData | null = null;

  /** The forces by the ordinary soldiers as which they fight. */
  override init(forces: ReadonlyMap<number, CommandSoldierData>, generalId: number): void {
    this._generalId = generalId;
    for (const force of forces.values()) {
      addCopy(this._forces.node, this._cardPrefab, CommandSoldierCard).initItem(force);
    }
    const { toggles } = this._forces;
    // Starts on the force he already commands, or else on the first card, so at least one force is
    // needed. With commanders 0, 12 and 5 and a generalId of 5, the third card is taken.
    const own = toggles.find((toggle) => forceOf(toggle)?.generalId === generalId) ?? toggles[0];
    own.setSilently(true);
    // Called by hand, so that text, rates and _chosen match the toggle that was set silently.
    this.onForce(own);
  }

  override start(): void {
    super.start();
    // The window closes on the server's answer, not on the tap that sent the request.
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, () => this.disposeSelf());
  }

  onForce(toggle: Toggle): void {
    this._chosen = forceOf(toggle);
    this._descLb.text = this._chosen?.desc ?? '';
    showRates(this._rates, this._chosen?.rates ?? null, { number: 'value', grade: 'score' });
  }

  onConfirm(): void {
    const { _chosen: force, _generalId: general_id } = this;
    // Keeping the present force changes nothing, so the window closes without a request.
    if (!force || force.generalId === general_id) {
      this.disposeSelf();
      return;
    }
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL,
      { soldier_id: force.id, general_id },
      Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL,
      refusedByForces,
    );
  }
}

const forceOf = ({ node }: Toggle): CommandSoldierData | null =>
  node.getComponent(CommandSoldierCard)?.force ?? null;
