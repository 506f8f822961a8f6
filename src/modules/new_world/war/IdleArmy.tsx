/*
 * Builds one waiting army; soldiersOf and Ranks get the same side, so the names given to
 * CountryWarArmyIdle match the soldier nodes below it.
 */
import { Text } from '@/theme';
import { CountryWarArmyIdle } from './CountryWarArmyIdle';
import { Ranks, soldiersOf } from './Ranks';

interface IdleArmyProps {
  name: string;
  /** Picture path of the soldiers. */
  file: string;
  flips?: boolean;
  scale: number;
  nameY: number;
}

const SIDE = 4;
/**
 * Divided by the node's scale, which cancels it out: at scale 0.5 the label gets size 38.
 */
const NAME_SIZE = 19;

/** Sixteen soldiers and the name of their lord. */
export const IdleArmy = ({ name, file, flips = false, scale, nameY }: IdleArmyProps) => (
  <node name={name} scale={scale}>
    <CountryWarArmyIdle
      _soldiers={soldiersOf(SIDE)}
      _file={`battle_group/${file}`}
      _flipX={flips}
    />
    <Ranks side={SIDE} />
    <Text name="player_name" size={Math.round(NAME_SIZE / scale)} outline={5} y={nameY} />
  </node>
);
