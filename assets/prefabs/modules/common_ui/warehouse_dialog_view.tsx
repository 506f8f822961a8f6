import { DialogBoard } from '@/modules/common_ui/DialogBoard';

export default <DialogBoard name="warehouse_dialog_view" />;
