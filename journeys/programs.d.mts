export function isProgram(file: string): boolean;
export function findProgram(...names: string[]): string | undefined;
export function installing(...packages: string[]): string | undefined;
