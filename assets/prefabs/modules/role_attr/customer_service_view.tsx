/*
 * Shows a dialog with three contact rows made from one table, backed by the view of the login
 * module.
 */
import { LoginHelpView } from '@/modules/login/LoginHelpView';
import { DialogFrame, Dim, ListRow, Note, Text, Well } from '@/theme';

/**
 * Node name, caption and value, from the top row down.
 */
const CONTACTS = [
  ['spTips1', '#24000#', '#24001#'],
  ['spTips2', '#24002#', '#24003#'],
  ['spTips3', '#24004#', '#24005#'],
] as const;

/**
 * Rows 70 high lie 78 apart, at y = 66, -12 and -90; a fourth would fall outside the well.
 */
export default (
  <node name="customer_service_view" size="full">
    <LoginHelpView />
    <Dim />
    <DialogFrame name="container" title="联系客服" onClose="disposeSelf" size={[560, 366]}>
      <Well size={[504, 252]} y={-12} />
      {CONTACTS.map(([name, title, value], index) => (
        <ListRow name={name} size={[480, 70]} y={66 - index * 78}>
          <Note name="title" text={title} size={20} align="left" x={-214} />
          <Text name="value" text={value} size={22} align="right" x={214} />
        </ListRow>
      ))}
    </DialogFrame>
  </node>
);
