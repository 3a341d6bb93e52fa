/** The usual ports, or three in a row for a residence beside others. */
export const portsFrom = (page = 8081) =>
  page === 8081 ? { page, api: 8000, files: 9000 } : { page, api: page + 1, files: page + 2 };
