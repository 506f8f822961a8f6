/*
 * One entry of the schedule, with a title on the left and the date above the time on the right.
 */
import { ScheduleItem } from '@/modules/competition/ScheduleItem';
import { ListRow, Note, Part, Stamp, Title, Value } from '@/theme';

/**
 * The bg_today row has the same size as bg and lies over it. It starts inactive, like the "now"
 * stamp, so an entry looks ordinary until marked.
 */
export default (
  <node name="schedule_item" size={[404, 76]}>
    <ScheduleItem />
    <ListRow name="bg" size={[404, 76]} />
    <Part part="ui/kit/listRowOwn" name="bg_today" size={[404, 76]} active={false} />
    <Title name="title" size={32} align="left" width={170} x={-178} />
    <Note name="date" size={20} align="right" x={178} y={15} />
    <Value name="time" size={24} align="right" x={178} y={-13} />
    <Stamp name="now" text="#competition.schedule.now#" x={44} active={false} />
  </node>
);
