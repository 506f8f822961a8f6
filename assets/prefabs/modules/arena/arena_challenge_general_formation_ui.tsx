import { BlockInput, Sprite } from '@/engine';
import { ArenaGeneralFormationView } from '@/modules/arena/ArenaGeneralFormationView';
import { ArenaPlaceView } from '@/modules/arena/ArenaPlaceView';
import { DialogFrame, Dim, Note, Part, Text, Value, Well } from '@/theme';

const PLACES = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const RANKS = ['#athletics.front#', '#athletics.middle#', '#athletics.rear#'];

const Fact = ({ name, text, y }: { name: string; text: string; y: number }) => (
  <>
    <Note text={text} align="left" x={-110} y={y} />
    <Value name={name} align="right" width={150} shrink x={110} y={y} />
  </>
);

const General = () => (
  <node name="general">
    <node name="frame" size={[92, 92]} y={10}>
      <Sprite sizing="custom" />
    </node>
    <node name="icon" size={[82, 82]} y={10}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" outline={4} width={110} shrink y={-44} />
  </node>
);

export default (
  <node name="arena_challenge_general_formation_ui" size="full">
    <ArenaGeneralFormationView _places={PLACES.map((place) => `board/places/${place}`)} />
    <BlockInput />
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
      <node name="fighter" x={-236} y={-124}>
        <ArenaPlaceView />
        <Note text="#athletics.fact.fighter#" y={78} />
        <General />
      </node>
      <Well size={[456, 400]} x={122} y={-10} />
      {RANKS.map((rank, index) => (
        <Note text={rank} x={-78} y={112 - index * 122} />
      ))}
      <node name="places" x={146} y={-10}>
        {PLACES.map((place) => (
          <node
            name={String(place)}
            x={((place % 3) - 1) * 122 + 12}
            y={(1 - Math.floor(place / 3)) * 122}
          >
            <ArenaPlaceView />
            <Part part="ui/kit/cellEmpty" size={[92, 92]} y={10} />
            <General />
          </node>
        ))}
      </node>
    </DialogFrame>
  </node>
);
