import { DialogBoard } from '@/modules/common_ui/DialogBoard';

export default <DialogBoard name="common_dialog_view" />;
