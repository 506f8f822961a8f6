/*
 * Lays out the paper card of one team: its name, head count, two limits, and a join button or the
 * seal marking one's own team. TeamItemComp sits on the card, and team_list_comp takes the card as
 * its item prefab.
 */
import { TeamItemComp } from '@/modules/troop_team/TeamItemComp';
import { GreenButton, ON_PAPER, Paper, Seal, Text } from '@/theme';

/**
 * The tuple is readonly through as const, so it is spread into a fresh array where size is passed.
 */
const SIZE = [262, 158] as const;

/**
 * Only the value carries the name; it may fill -26 to 110 and shrinks beyond that.
 */
const Row = ({ name, text, y }: { name: string; text: string; y: number }) => (
  <>
    <Text text={text} {...ON_PAPER} size={20} align="left" x={-114} y={y} />
    <Text name={name} {...ON_PAPER} size={20} align="left" x={-26} y={y} width={136} shrink />
  </>
);

/**
 * The seal starts inactive because it overlaps the join button.
 */
export default (
  <Paper name="team_item" size={[...SIZE]}>
    <TeamItemComp />
    <Text
      name="team_name"
      {...ON_PAPER}
      size={24}
      align="left"
      x={-114}
      y={54}
      width={160}
      shrink
    />
    <Text name="people_num" {...ON_PAPER} size={24} align="right" x={114} y={54} />
    <Row name="limit" text="#1132#" y={23} />
    <Row name="level" text="#1131#" y={-4} />
    <GreenButton
      small
      name="join_btn"
      text="#7040#"
      size={[96, 42]}
      x={66}
      y={-50}
      click="_onJoin"
    />
    <Seal name="own" text="我" x={96} y={-48} active={false} />
  </Paper>
);
