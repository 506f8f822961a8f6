/*
 * Gives the shared dialog board another node name and adds nothing else.
 */
import { DialogBoard } from '@/core/common/DialogBoard';

export default <DialogBoard name="warehouse_dialog_view" />;
