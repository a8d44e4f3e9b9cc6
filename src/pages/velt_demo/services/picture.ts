/** A picture of the development service, as an address that the service would send. */
export const picture = (path: string) => new URL(`/pictures/${path}`, location.href).href;
