/** Says that there is more below. */
export const Chevron = () => (
  <svg width="1em" viewBox="0 0 10 5" fill="currentColor" aria-hidden="true">
    <path d="M.126.168A.5.5 0 0 1 .832.126L5 3.831 9.168.126a.5.5 0 0 1 .664.748l-4.5 4a.5.5 0 0 1-.664 0l-4.5-4A.5.5 0 0 1 .126.168z" />
  </svg>
);
