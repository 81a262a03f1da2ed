/** What a screen needs to open by itself: from the home screen, in the list of all screens and in the browser tour. */
export const exampleParams: Record<string, Record<string, unknown>> = {};
