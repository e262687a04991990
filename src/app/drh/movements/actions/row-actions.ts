import type { MovementListKind } from '../lists/movement-lists';

/** What HR managers may do about an employee, as the back office says. */
export interface EmployeeFlags {
  /** A finished enrolment waits for the HR manager's decision. */
  askForSurvalidation?: boolean;
  askForMembershipRequestReminder?: boolean;
  /** The employee is still filling in the enrolment. */
  onGoingAdh?: boolean;
  askForRadiation?: boolean;
  /** Cover is in force. */
  adh?: boolean;
}

export interface MovementFlags extends EmployeeFlags {
  /** By which the employee's sheet and the pages of requests find them. */
  numSS?: string | number | null;
}

export type ActionId =
  'see' | 'validate' | 'invalidate' | 'remind' | 'cancel' | 'modify' | 'terminate';

/** What cannot be undone. */
export const isFinal = (action: ActionId): boolean => ['invalidate', 'cancel'].includes(action);

/** An entry of a row's menu. */
export interface RowAction {
  id: ActionId;
  /** Translation key. */
  name: string;
  /** Glyph of the icon font. */
  icon: string;
}

const menu = 'drh.frais.adhesion.contextMenu';

/** Translation keys, in menus and as titles of what follows. */
export const rowActionNames: Record<ActionId, string> = {
  see: `${menu}.see`,
  validate: `${menu}.survalidation.valid`,
  invalidate: `${menu}.survalidation.invalid`,
  remind: 'remind.membership.request.bouton',
  cancel: `${menu}.cancelPreAdh`,
  modify: `${menu}.requestChange`,
  terminate: `${menu}.cancelMembership`,
};

const action = (id: ActionId, icon: string): RowAction => ({ id, name: rowActionNames[id], icon });

const see = action('see', 'voir');
const decide = [action('validate', 'check'), action('invalidate', 'fermer')];
const remind = action('remind', 'email');
const cancel = action('cancel', 'fermer');
const modify = action('modify', 'courrier');
const terminate = action('terminate', 'supr-doc');

const ofNumber = [see, modify, terminate];

const when = (flag: boolean | undefined, ...actions: RowAction[]) => (flag === true ? actions : []);

/** The menu of a row. Without a number, nothing finds the employee. */
export function rowActions(list: MovementListKind, row: MovementFlags): RowAction[] {
  const actions = actionsOf(list, row);
  return row.numSS ? actions : actions.filter((entry) => !ofNumber.includes(entry));
}

function actionsOf(list: MovementListKind, row: EmployeeFlags): RowAction[] {
  switch (list) {
    case 'adhesions':
      return [
        see,
        ...when(row.askForSurvalidation, ...decide),
        ...when(row.askForMembershipRequestReminder, remind),
        ...when(row.onGoingAdh, cancel),
      ];
    case 'adhesionsFinalisees':
      return [see, modify, ...when(row.askForRadiation, terminate)];
    case 'Dispenses':
      return [see, ...when(row.askForRadiation, terminate)];
    case 'Tous':
      return [
        see,
        ...when(row.adh, modify, terminate),
        ...when(row.askForSurvalidation, ...decide),
        ...when(row.onGoingAdh, remind, cancel),
      ];
    default:
      return [see];
  }
}
