/*
 * Shows a general's facts and place in the army: name, four facts and a single fighter on the
 * left, the grid of places on the right. ArenaGeneralFormationView receives paths built from
 * ARMY_PLACES.
 */
import { ArenaGeneralFormationView } from '@/modules/arena/ArenaGeneralFormationView';
import { ARMY_PLACES, ArmyPlace, ArmyPlaces } from '@/modules/arena/ArmyPlace';
import { DialogFrame, Dim, Note, Text, Value, Well } from '@/theme';

/**
 * Row captions from top to bottom, at y 112, -10 and -132; their step of 122 must match that of
 * ArmyPlaces.
 */
const RANKS = ['#athletics.front#', '#athletics.middle#', '#athletics.rear#'];

/**
 * A fragment adds no node of its own, so the named value becomes a direct child of the facts node.
 */
const Fact = ({ name, text, y }: { name: string; text: string; y: number }) => (
  <>
    <Note text={text} align="left" x={-110} y={y} />
    <Value name={name} align="right" width={150} shrink x={110} y={y} />
  </>
);

export default (
  <node name="arena_challenge_general_formation_ui" size="full">
    <ArenaGeneralFormationView _places={ARMY_PLACES.map((place) => `board/places/${place}`)} />
    <Dim />
    <DialogFrame
      name="board"
      size={[760, 480]}
      title="#athletics.formation#"
      close="close"
      onClose="close"
    >
      <Text name="name" size={26} width={230} shrink x={-236} y={168} />
      <node name="facts" x={-236}>
        <Fact name="rank" text="#athletics.fact.rank#" y={120} />
        <Fact name="level" text="#athletics.fact.level#" y={84} />
        <Fact name="power" text="#athletics.fact.power#" y={48} />
        <Fact name="crops" text="#athletics.fact.crops#" y={12} />
      </node>
      <ArmyPlace name="fighter" x={-236} y={-124}>
        <Note text="#athletics.fact.fighter#" y={78} />
      </ArmyPlace>
      <Well size={[456, 400]} x={122} y={-10} />
      {RANKS.map((rank, index) => (
        <Note text={rank} x={-78} y={112 - index * 122} />
      ))}
      <ArmyPlaces name="places" step={122} x={158} y={-10} />
    </DialogFrame>
  </node>
);
