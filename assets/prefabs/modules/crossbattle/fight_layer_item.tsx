/*
 * Lays out the scrolling battle map and, above it, the siege scene. FightLayerItem gets the camp
 * template; the land, the veil and the siege share the map's content node, so they scroll
 * together. Depth decides what covers what: land at -1, then the camps, the veil at 700 and the
 * siege at 701. Veil and siege start inactive.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { Picture, ScrollView, Sprite } from '@/engine';
import { Banner } from '@/modules/campaign/Banner';
import { Pin } from '@/modules/campaign/Pin';
import { FightLayerItem } from '@/modules/crossbattle/fight/FightLayerItem';
import { Siege } from '@/modules/crossbattle/fight/Siege';
import { SiegeParty } from '@/modules/crossbattle/fight/SiegeParty';
import { Speech } from '@/modules/crossbattle/fight/Speech';
import { Troop } from '@/modules/formation/Troop';
import { Part, Pulse, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import army from './army_item';

/** Size of the painted land. */
const MAP = [2200, 1320] as const;
/** Over all camps, which are ordered by how far down they lie. */
const [VEIL_Z, SIEGE_Z] = [700, 701];

/** Places of the members' troops before the gate, and their directions. */
const PARTIES = [
  [-262, -66, 1],
  [-166, -118, 1],
  [-44, -152, 1],
  [92, -146, -1],
  [214, -100, -1],
] as const;
/**
 * Soldier names count from 1, while the party names count from 0.
 */
const MEN = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/**
 * One member's troop before the gate. Each seat starts 0.08 later than the one before, so seat 4
 * has a delay of 0.32, and each needs its own cloth picture.
 */
const Party = ({ seat }: { seat: number }) => {
  // The assertion holds because seats come from the indexes of PARTIES; a seat of 5 would fail on
  // destructuring.
  const [x, y, side] = PARTIES[seat]!;
  // side mirrors the troop and moves its flag to the other side: x is -46 for seat 0 and 46 for
  // seat 3. The soldiers' own scale of -1 multiplies with it, so they are flipped on seats 0 to 2
  // and unflipped on 3 and 4.
  return (
    <node name={`party_${seat}`} x={x} y={y}>
      <SiegeParty delay={seat * 0.08} cloth={`ui/scenes/raid_fight/flag/${seat}`} />
      <Banner name="flag" x={-46 * side} y={16} active={false} />
      <node name="troop" scale={[side, 1]}>
        <Troop />
        {MEN.map((man) => (
          <node name={`soldier_${man}`} anchor={[0.5, 0.174]} scale={[-1, 1]}>
            <Sprite />
            <MultipleEffect look="left" />
          </node>
        ))}
      </node>
    </node>
  );
};

/**
 * The veil exceeds the map by 700 at the left and right and by 420 at the top and bottom, so the
 * map's edges stay covered. Party paths and nodes both come from PARTIES and must keep the same
 * names.
 */
export default (
  <node name="fight_layer_item" size="full">
    <FightLayerItem _armyPfb={army} />
    <node name="scroll" size="full">
      <ScrollView horizontal />
      <node name="view" size="full">
        <node name="content" size={MAP}>
          <node name="land" size={MAP} z={-1}>
            <Sprite sizing="custom" />
          </node>
          <Pic
            name="veil"
            path="ui/scenes/raid_fight/veil"
            size={[3600, 2160]}
            z={VEIL_Z}
            active={false}
          />
          <node name="siege" z={SIEGE_Z} active={false}>
            <Siege _parties={PARTIES.map((_, seat) => `party_${seat}`)} />
            <node name="fort" anchor={[0.5, 0.3125]}>
              <Sprite />
            </node>
            {PARTIES.map((_, seat) => (
              <Party seat={seat} />
            ))}
            <node size={[380, 380]} color={0xff7a48} x={54} y={178}>
              <Picture sizing="custom" path="ui/scenes/boards/pinGlow" />
              <Pulse />
            </node>
            <Pin name="pin" size={160} x={54} y={186} />
            <Part part="ui/kit/titlePlaque" name="plaque" size={[290, 56]} x={54} y={88}>
              <Title name="name" size={34} width={170} x={-34} y={1} />
              <Text name="attacks" size={24} outline={4} outlineColor={0x5a130d} x={90} />
            </Part>
            <Speech name="speech" x={262} y={212} />
          </node>
        </node>
      </node>
    </node>
  </node>
);
