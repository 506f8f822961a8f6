/*
 * Lays out one row of the mail list, with a picture at the left, title, time and read status in
 * the middle and a tick box at the right. MailItem sits on the row, and the row's size is exported
 * for the list that stacks it.
 */
import { Picture } from '@/engine';
import { MailItem } from '@/modules/mail/MailItem';
import { CheckBox, ListRow, Note, Part, Text } from '@/theme';

/**
 * The mail window reads this for its list, so rows and their spacing change together.
 */
export const MAIL_ROW = { width: 388, height: 80 } as const;
/**
 * The same size as a pair, the form the size props take.
 */
const SIZE = [MAIL_ROW.width, MAIL_ROW.height] as const;
/**
 * Node name to picture name: the node reward, for example, shows ui/scenes/mail/parcel. Both nodes
 * share one spot and start inactive.
 */
const MARKS = { msg: 'letter', reward: 'parcel' } as const;

export default (
  <ListRow name="mail_item" size={SIZE}>
    <MailItem />
    <Part part="ui/kit/listRowSelected" name="d604" size={SIZE} active={false} />
    {Object.entries(MARKS).map(([name, picture]) => (
      <node name={name} size={[63, 56]} x={-154} active={false}>
        <Picture sizing="custom" path={`ui/scenes/mail/${picture}`} />
      </node>
    ))}
    <Text name="title" size={21} align="left" width={216} shrink x={-112} y={16} />
    <Note name="time" size={18} align="left" x={-112} y={-17} />
    <Note name="read_status" size={18} align="right" x={136} y={-17} />
    <CheckBox name="mail_toggle" check="onTick" x={164} />
  </ListRow>
);
