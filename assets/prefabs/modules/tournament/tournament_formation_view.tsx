/*
 * Dialog with a player's name and three facts on the left and a grid of nine cells on the right.
 * The name and the facts have a child called "value" each, so these texts are told apart by their
 * parent, as in rank/value.
 */
import { TournamentGeneralFormationView } from '@/modules/tournament/TournamentGeneralFormationView';
import { DialogFrame, Dim, EmptyCell, Note, Value } from '@/theme';

/**
 * Distance between cell centres; cells of 94 leave gaps of 10.
 */
const STEP = 104;
/** Row by row, the front one first. */
const PLACES = Array.from({ length: 9 }, (_, index) => index + 1);
/**
 * Node name and text id of its title. The rows go down by 46: y 16, -30 and -76.
 */
const FACTS = [
  ['rank', 16181],
  ['level', 16182],
  ['power', 16183],
] as const;

/**
 * Places turn into a column by remainder and a row by division: pos_1 is at (-104, 104), pos_5 in
 * the middle and pos_6 at (104, 0).
 */
export default (
  <node name="tournament_formation_view" size="full">
    <TournamentGeneralFormationView />
    <Dim />
    <DialogFrame
      name="panel"
      size={[760, 420]}
      title="#tournament.formation#"
      close="close"
      onClose="disposeSelf"
    >
      <node name="property" x={-344}>
        <node name="name" y={110}>
          <Value name="value" size={26} align="left" width={280} shrink />
          <Note name="title" align="left" width={280} shrink y={-36} />
        </node>
        {FACTS.map(([name, title], index) => (
          <node name={name} y={16 - index * 46}>
            <Note text={`#${title}#`} align="left" />
            <Value name="value" size={22} align="right" x={270} />
          </node>
        ))}
      </node>
      <node name="formation" x={176} y={-8}>
        {PLACES.map((place) => (
          <EmptyCell
            name={`pos_${place}`}
            size={94}
            x={STEP * (((place - 1) % 3) - 1)}
            y={STEP * (1 - Math.floor((place - 1) / 3))}
          />
        ))}
      </node>
    </DialogFrame>
  </node>
);
