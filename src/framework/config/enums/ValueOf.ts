/** The values of a constant table, so that the table's name serves as their type too. */
export type ValueOf<Table> = Table[keyof Table];
