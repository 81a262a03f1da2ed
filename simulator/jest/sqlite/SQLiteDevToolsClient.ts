/** The inspector's connection would keep Jest from ending. */
export const registerDatabaseForDevToolsAsync = async (): Promise<void> => {};
export const unregisterDatabaseForDevToolsAsync = async (): Promise<void> => {};
