export interface Video {
  /** Also that of the scene that it was made from. */
  name: string;
  width: number;
  height: number;
  seconds: number;
}

/** What readers post. The files lie in `videos/`, made by `npm run videos`. */
export const videos: Video[] = `
moon       540 960 7
city       540 960 24
rain       540 960 6
blossom    540 960 8
mountains  960 540 7
forest     540 960 6
lanterns   540 720 7
waves      540 960 8
planet     960 540 6
palace     540 960 7
bamboo     540 960 6
fields     540 540 8
`
  .trim()
  .split("\n")
  .map((line) => {
    const [name = "", ...numbers] = line.split(/\s+/);
    const [width = 0, height = 0, seconds = 0] = numbers.map(Number);
    return { name, width, height, seconds };
  });
