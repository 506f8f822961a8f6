/*
 * Lays out the dialog for resetting souls: five souls with their levels in a row, and below them
 * two wells, each with a title, note, price and button. TowerSoulResetPopView on the root gets the
 * node paths of the prices and buttons instead of searching for them. Paths and wells are built
 * from the same list, so they keep the same order.
 */
import { Picture } from '@/engine';
import { SoulPicture } from '@/modules/tower/soul/SoulPicture';
import { TowerSoulResetPopView } from '@/modules/tower/soul/TowerSoulResetPopView';
import {
  Chip,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  Note,
  RoundButton,
  Text,
  Title,
  Value,
  Well,
} from '@/theme';

/**
 * The name serves as node name, as part of the paths and as part of the text keys, so byChance
 * gives panel/byChance/price/value and #souls.byChance#. The position in the list is the argument
 * of onReset: 0 for byChance, 1 for evenly.
 */
const KINDS = [
  { name: 'byChance', icon: 1, Button: GreenButton },
  { name: 'evenly', icon: 2, Button: GoldButton },
];

/**
 * The paths begin with panel, so the frame has to keep that name. Soul nodes count from 1 but
 * SoulPicture types from 0: soul1 shows type 0 at x -312. The wells are centred at -201 and 201,
 * which leaves a gap of 16 between them.
 */
export default (
  <node name="tower_reset_soul_view" size="full">
    <TowerSoulResetPopView
      _prices={KINDS.map(({ name }) => `panel/${name}/price/value`)}
      _buttons={KINDS.map(({ name }) => `panel/${name}/button`)}
    />
    <Dim />
    <DialogFrame name="panel" size={[860, 530]} title="#souls.reset#" onClose="disposeSelf">
      <RoundButton name="btn_rules" icon="help" radius={24} x={-382} y={212} click="onRules" />
      {[1, 2, 3, 4, 5].map((soul) => (
        <node name={`soul${soul}`} x={(soul - 3) * 156} y={142}>
          <SoulPicture type={soul - 1} width={126} />
          <Text name="lv" size={22} outline={4} y={-66} />
        </node>
      ))}
      {KINDS.map(({ name, icon, Button }, kind) => (
        <Well name={name} size={[386, 244]} x={(kind - 0.5) * 402} y={-98}>
          <Title text={`#souls.${name}#`} size={32} y={88} />
          <Note text={`#souls.${name}.note#`} size={20} width={340} lineHeight={28} y={38} />
          <Chip name="price" size={[190, 38]} y={-18}>
            <node size={[36, 36]} x={-78}>
              <Picture sizing="custom" path={`images/common/icon/res_${icon}`} />
            </node>
            <Value name="value" size={22} x={12} />
          </Chip>
          <Button
            name="button"
            text="#souls.resetNow#"
            size={[220, 62]}
            y={-78}
            click={`onReset:${kind}`}
          />
        </Well>
      ))}
      <Text
        name="locked"
        text="#souls.locked#"
        size={20}
        color={INK.loss}
        outline={4}
        y={44}
        active={false}
      />
    </DialogFrame>
  </node>
);
