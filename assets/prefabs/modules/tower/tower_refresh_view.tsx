/*
 * Lays out the dialog for rushing through the tower: the floors on the left, the rewards and
 * totals on the right, and a row of three buttons with prices below. TowerRefreshView on the root
 * receives the floor row as a prefab, and ReuseScrollCtl works on the same node as the vertical
 * ScrollView. The three buttons come from one list and share the handler _onGet, which tells them
 * apart by the number after the colon.
 */
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { Layout, Picture, ScrollView } from '@/engine';
import { RewardCell, RewardList } from '@/modules/tower/RewardCell';
import { TowerRefreshView } from '@/modules/tower/TowerRefreshView';
import {
  Chip,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  ListArea,
  RedButton,
  Text,
  Value,
  Well,
} from '@/theme';
import floor from './FloorItem';

/**
 * The order counts: the index becomes the argument of _onGet and also sets colour, place and coin.
 * Thus btn_get10 has index 1, calls _onGet:1 and stands at -74 + 192 = 118.
 */
const BUTTONS = ['btn_get', 'btn_get10', 'btn_get20'];

/**
 * btn_climb starts inactive.
 */
export default (
  <node name="tower_refresh_view" size="full">
    <TowerRefreshView _floorItem={floor} />
    <Dim />
    <DialogFrame name="panel" size={[880, 520]} title="#tower.rush.title#" onClose="disposeSelf">
      <Well size={[210, 420]} x={-304} y={-20} />
      <ListArea name="floors" size={[200, 404]} x={-304} y={-20}>
        <ScrollView horizontal={false} vertical />
        <ReuseScrollCtl />
      </ListArea>

      <Heading width={570} x={118} y={172} />
      <Text name="floor_title" size={22} align="left" x={-150} y={172} />
      <RewardList name="floor_rewards" x={-150} y={126} />
      <Heading name="totals_title" text="#tower.rush.brings#" width={570} x={118} y={76} />
      <node name="totals" size={[560, 160]} anchor={[0, 1]} x={-150} y={52}>
        <Layout type="rows" spacingX={22} spacingY={6} />
      </node>
      <RewardCell />

      {BUTTONS.map((name, type) => {
        // The capital letter is needed, since JSX takes a lower-case tag for a built-in element
        // and not for this variable.
        const Colour = type === 0 ? GreenButton : RedButton;
        // From the second button on, a coin stands at x -24, so the price moves 14 to the right to
        // make room; the first price has no coin and stays centred.
        return (
          <Colour
            name={name}
            size={[176, 58]}
            click={`_onGet:${type}`}
            x={-74 + type * 192}
            y={-196}
          >
            <Value name="price" size={22} x={type === 0 ? 0 : 14} y={46} />
            {type > 0 && (
              <node size={[32, 32]} x={-24} y={46}>
                <Picture sizing="custom" path="images/common/icon/res_2" />
              </node>
            )}
          </Colour>
        );
      })}
      <Chip size={[150, 34]} x={326} y={210}>
        <node size={[36, 36]} x={-62}>
          <Picture sizing="custom" path="images/common/icon/res_2" />
        </node>
      </Chip>
      <Value name="lb_gold" x={336} y={210} />
      <GoldButton
        name="btn_climb"
        text="#tower.climb#"
        size={[150, 56]}
        click="_onClimb"
        active={false}
        x={318}
        y={-100}
      />
    </DialogFrame>
  </node>
);
