/** Written by tools/assets/logos.mjs. */
export const RESIDENCE_LOGOS: Readonly<Record<string, { light: string; dark: string }>> = {
  "l-01": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="38" height="48" viewBox="0 0 38 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M0 22h18v26h-18zM3.6 26h3.6v4h-3.6zM10.8 26h3.6v4h-3.6zM3.6 33h3.6v4h-3.6zM10.8 33h3.6v4h-3.6z"/><path fill="#9B7BFF" opacity=".65" d="M20 6h18v42h-18zM23.6 10h3.6v4h-3.6zM30.8 10h3.6v4h-3.6zM23.6 17h3.6v4h-3.6zM30.8 17h3.6v4h-3.6zM23.6 24h3.6v4h-3.6zM30.8 24h3.6v4h-3.6zM23.6 31h3.6v4h-3.6zM30.8 31h3.6v4h-3.6zM23.6 38h3.6v4h-3.6zM30.8 38h3.6v4h-3.6z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="38" height="48" viewBox="0 0 38 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 22h18v26h-18zM3.6 26h3.6v4h-3.6zM10.8 26h3.6v4h-3.6zM3.6 33h3.6v4h-3.6zM10.8 33h3.6v4h-3.6z"/><path opacity=".65" d="M20 6h18v42h-18zM23.6 10h3.6v4h-3.6zM30.8 10h3.6v4h-3.6zM23.6 17h3.6v4h-3.6zM30.8 17h3.6v4h-3.6zM23.6 24h3.6v4h-3.6zM30.8 24h3.6v4h-3.6zM23.6 31h3.6v4h-3.6zM30.8 31h3.6v4h-3.6zM23.6 38h3.6v4h-3.6zM30.8 38h3.6v4h-3.6z"/></g></svg>',
  },
  "l-02": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M0 46V24A20 20 0 0 1 40 24V46zM4.6 46V24A15.4 15.4 0 0 1 35.4 24V46z"/><path fill="#2BA8A0" opacity=".8" d="M7.7 46V24A12.3 12.3 0 0 1 32.3 24V46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 46V24A20 20 0 0 1 40 24V46zM4.6 46V24A15.4 15.4 0 0 1 35.4 24V46z"/><path opacity=".8" d="M7.7 46V24A12.3 12.3 0 0 1 32.3 24V46z"/></g></svg>',
  },
  "l-03": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M24 1L34 10.2L45.9 16.9L40.2 29.3L37.5 42.6L24 41L10.5 42.6L7.8 29.3L2.1 16.9L14 10.2zM24 9L29.9 15.9L38.3 19.4L33.5 27.1L32.8 36.1L24 34L15.2 36.1L14.5 27.1L9.7 19.4L18.1 15.9z"/><path fill="#DD7A4E" opacity=".75" d="M24 15L27.5 19.1L32.6 21.2L29.7 25.9L29.3 31.3L24 30L18.7 31.3L18.3 25.9L15.4 21.2L20.5 19.1z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 1L34 10.2L45.9 16.9L40.2 29.3L37.5 42.6L24 41L10.5 42.6L7.8 29.3L2.1 16.9L14 10.2zM24 9L29.9 15.9L38.3 19.4L33.5 27.1L32.8 36.1L24 34L15.2 36.1L14.5 27.1L9.7 19.4L18.1 15.9z"/><path opacity=".75" d="M24 15L27.5 19.1L32.6 21.2L29.7 25.9L29.3 31.3L24 30L18.7 31.3L18.3 25.9L15.4 21.2L20.5 19.1z"/></g></svg>',
  },
  "l-04": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M24 24Q32.8 12.5 24 1Q15.2 12.5 24 24zM24 24Q37.7 28.8 45.9 16.9Q32.2 12.1 24 24zM24 24Q23.6 38.5 37.5 42.6Q37.9 28.1 24 24zM24 24Q10.1 28.1 10.5 42.6Q24.4 38.5 24 24zM24 24Q15.8 12.1 2.1 16.9Q10.3 28.8 24 24z"/><path fill="#5C9E4A" opacity=".5" d="M24 24Q33.6 21.1 33.4 11.1Q23.8 14 24 24zM24 24Q29.8 32.2 39.2 28.9Q33.5 20.8 24 24zM24 24Q18 32 24 40Q30 32 24 24zM24 24Q14.5 20.8 8.8 28.9Q18.2 32.2 24 24zM24 24Q24.2 14 14.6 11.1Q14.4 21.1 24 24z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 24Q32.8 12.5 24 1Q15.2 12.5 24 24zM24 24Q37.7 28.8 45.9 16.9Q32.2 12.1 24 24zM24 24Q23.6 38.5 37.5 42.6Q37.9 28.1 24 24zM24 24Q10.1 28.1 10.5 42.6Q24.4 38.5 24 24zM24 24Q15.8 12.1 2.1 16.9Q10.3 28.8 24 24z"/><path opacity=".5" d="M24 24Q33.6 21.1 33.4 11.1Q23.8 14 24 24zM24 24Q29.8 32.2 39.2 28.9Q33.5 20.8 24 24zM24 24Q18 32 24 40Q30 32 24 24zM24 24Q14.5 20.8 8.8 28.9Q18.2 32.2 24 24zM24 24Q24.2 14 14.6 11.1Q14.4 21.1 24 24z"/></g></svg>',
  },
  "l-05": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M20 18Q10.5 19 5.6 27.1Q15.1 26.1 20 18zM20 18Q12.4 12.2 3.3 14.8Q10.9 20.6 20 18zM20 18Q18.4 8.6 10 4.2Q11.6 13.6 20 18zM20 18Q25.3 10.1 22.1 1.1Q16.8 9 20 18zM20 18Q28.9 14.7 31.6 5.6Q22.7 8.9 20 18zM20 18Q28.8 21.7 37 16.9Q28.2 13.2 20 18zM20 18Q23.8 26.7 33.1 28.8Q29.3 20.1 20 18z"/><path fill="#3F86D8" opacity=".7" d="M19 20L21 20L22.4 46L17.6 46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M20 18Q10.5 19 5.6 27.1Q15.1 26.1 20 18zM20 18Q12.4 12.2 3.3 14.8Q10.9 20.6 20 18zM20 18Q18.4 8.6 10 4.2Q11.6 13.6 20 18zM20 18Q25.3 10.1 22.1 1.1Q16.8 9 20 18zM20 18Q28.9 14.7 31.6 5.6Q22.7 8.9 20 18zM20 18Q28.8 21.7 37 16.9Q28.2 13.2 20 18zM20 18Q23.8 26.7 33.1 28.8Q29.3 20.1 20 18z"/><path opacity=".7" d="M19 20L21 20L22.4 46L17.6 46z"/></g></svg>',
  },
  "l-06": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="28" height="48" viewBox="0 0 28 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M14 42Q34 22 14 2Q-6 22 14 42z"/><path fill="#C45A94" opacity=".7" d="M12.5 42h3v6h-3z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="28" height="48" viewBox="0 0 28 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M14 42Q34 22 14 2Q-6 22 14 42z"/><path opacity=".7" d="M12.5 42h3v6h-3z"/></g></svg>',
  },
  "l-07": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M22 6L44 24L0 24z"/><path fill="#B88A1E" opacity=".7" d="M6 26h32v20h-32zM17 46V35A5 5 0 0 1 27 35V46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M22 6L44 24L0 24z"/><path opacity=".7" d="M6 26h32v20h-32zM17 46V35A5 5 0 0 1 27 35V46z"/></g></svg>',
  },
  "l-08": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M0 8h4v4h-4zM8 8h4v4h-4zM0 12h12v36h-12zM28 8h4v4h-4zM36 8h4v4h-4zM28 12h12v36h-12z"/><path fill="#9B7BFF" opacity=".65" d="M12 20h3.2v4h-3.2zM18.4 20h3.2v4h-3.2zM24.8 20h3.2v4h-3.2zM12 24h16v24h-16zM16 48V34A4 4 0 0 1 24 34V48z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 8h4v4h-4zM8 8h4v4h-4zM0 12h12v36h-12zM28 8h4v4h-4zM36 8h4v4h-4zM28 12h12v36h-12z"/><path opacity=".65" d="M12 20h3.2v4h-3.2zM18.4 20h3.2v4h-3.2zM24.8 20h3.2v4h-3.2zM12 24h16v24h-16zM16 48V34A4 4 0 0 1 24 34V48z"/></g></svg>',
  },
  "l-09": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M9 30a15 15 0 0 1 30 0z"/><path fill="#2BA8A0" opacity=".7" d="M0 34q6 -3 12 0t12 0t12 0t12 0v3q-6 3 -12 0t-12 0t-12 0t-12 0zM0 42q6 -3 12 0t12 0t12 0t12 0v3q-6 3 -12 0t-12 0t-12 0t-12 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M9 30a15 15 0 0 1 30 0z"/><path opacity=".7" d="M0 34q6 -3 12 0t12 0t12 0t12 0v3q-6 3 -12 0t-12 0t-12 0t-12 0zM0 42q6 -3 12 0t12 0t12 0t12 0v3q-6 3 -12 0t-12 0t-12 0t-12 0z"/></g></svg>',
  },
  "l-10": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M18 12L36 44L0 44z"/><path fill="#DD7A4E" opacity=".55" d="M34 22L48 44L20 44z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M18 12L36 44L0 44z"/><path opacity=".55" d="M34 22L48 44L20 44z"/></g></svg>',
  },
  "l-11": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="36" height="48" viewBox="0 0 36 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M18 22Q14.7 13 5.1 12.6Q8.4 21.6 18 22zM18 22Q27.6 21.6 30.9 12.6Q21.3 13 18 22zM18 31Q14.7 22 5.1 21.6Q8.4 30.6 18 31zM18 31Q27.6 30.6 30.9 21.6Q21.3 22 18 31zM18 40Q14.7 31 5.1 30.6Q8.4 39.6 18 40zM18 40Q27.6 39.6 30.9 30.6Q21.3 31 18 40zM18 16Q23 9 18 2Q13 9 18 16z"/><path fill="#5C9E4A" opacity=".6" d="M17.2 14h1.6v33h-1.6z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="36" height="48" viewBox="0 0 36 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M18 22Q14.7 13 5.1 12.6Q8.4 21.6 18 22zM18 22Q27.6 21.6 30.9 12.6Q21.3 13 18 22zM18 31Q14.7 22 5.1 21.6Q8.4 30.6 18 31zM18 31Q27.6 30.6 30.9 21.6Q21.3 22 18 31zM18 40Q14.7 31 5.1 30.6Q8.4 39.6 18 40zM18 40Q27.6 39.6 30.9 30.6Q21.3 31 18 40zM18 16Q23 9 18 2Q13 9 18 16z"/><path opacity=".6" d="M17.2 14h1.6v33h-1.6z"/></g></svg>',
  },
  "l-12": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M8 0L11.1 4.9L16 8L11.1 11.1L8 16L4.9 11.1L0 8L4.9 4.9zM40 0L43.1 4.9L48 8L43.1 11.1L40 16L36.9 11.1L32 8L36.9 4.9zM24 16L27.1 20.9L32 24L27.1 27.1L24 32L20.9 27.1L16 24L20.9 20.9zM8 32L11.1 36.9L16 40L11.1 43.1L8 48L4.9 43.1L0 40L4.9 36.9zM40 32L43.1 36.9L48 40L43.1 43.1L40 48L36.9 43.1L32 40L36.9 36.9z"/><path fill="#3F86D8" opacity=".6" d="M24 0L27.1 4.9L32 8L27.1 11.1L24 16L20.9 11.1L16 8L20.9 4.9zM8 16L11.1 20.9L16 24L11.1 27.1L8 32L4.9 27.1L0 24L4.9 20.9zM40 16L43.1 20.9L48 24L43.1 27.1L40 32L36.9 27.1L32 24L36.9 20.9zM24 32L27.1 36.9L32 40L27.1 43.1L24 48L20.9 43.1L16 40L20.9 36.9z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M8 0L11.1 4.9L16 8L11.1 11.1L8 16L4.9 11.1L0 8L4.9 4.9zM40 0L43.1 4.9L48 8L43.1 11.1L40 16L36.9 11.1L32 8L36.9 4.9zM24 16L27.1 20.9L32 24L27.1 27.1L24 32L20.9 27.1L16 24L20.9 20.9zM8 32L11.1 36.9L16 40L11.1 43.1L8 48L4.9 43.1L0 40L4.9 36.9zM40 32L43.1 36.9L48 40L43.1 43.1L40 48L36.9 43.1L32 40L36.9 36.9z"/><path opacity=".6" d="M24 0L27.1 4.9L32 8L27.1 11.1L24 16L20.9 11.1L16 8L20.9 4.9zM8 16L11.1 20.9L16 24L11.1 27.1L8 32L4.9 27.1L0 24L4.9 20.9zM40 16L43.1 20.9L48 24L43.1 27.1L40 32L36.9 27.1L32 24L36.9 20.9zM24 32L27.1 36.9L32 40L27.1 43.1L24 48L20.9 43.1L16 40L20.9 36.9z"/></g></svg>',
  },
  "l-13": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M23 3L23 34L42 34z"/><path fill="#C45A94" opacity=".6" d="M20 10L20 34L4 34z"/><path fill="#4B6CB7" opacity=".85" d="M2 37h40q-2 8 -10 8h-20q-8 0 -10 -8z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M23 3L23 34L42 34z"/><path opacity=".6" d="M20 10L20 34L4 34z"/><path opacity=".85" d="M2 37h40q-2 8 -10 8h-20q-8 0 -10 -8z"/></g></svg>',
  },
  "l-14": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M1 24a16 16 0 1 0 32 0a16 16 0 1 0 -32 0zM5 24a12 12 0 1 0 24 0a12 12 0 1 0 -24 0z"/><path fill="#B88A1E" opacity=".6" d="M15 24a16 16 0 1 0 32 0a16 16 0 1 0 -32 0zM19 24a12 12 0 1 0 24 0a12 12 0 1 0 -24 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M1 24a16 16 0 1 0 32 0a16 16 0 1 0 -32 0zM5 24a12 12 0 1 0 24 0a12 12 0 1 0 -24 0z"/><path opacity=".6" d="M15 24a16 16 0 1 0 32 0a16 16 0 1 0 -32 0zM19 24a12 12 0 1 0 24 0a12 12 0 1 0 -24 0z"/></g></svg>',
  },
  "l-15": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M0 46V22A20 20 0 0 1 40 22V46zM15 21a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM18 26L22 26L24 36L16 36z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 46V22A20 20 0 0 1 40 22V46zM15 21a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM18 26L22 26L24 36L16 36z"/></g></svg>',
  },
  "l-16": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="38" height="48" viewBox="0 0 38 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M0 6h18v42h-18zM3.6 10h3.6v4h-3.6zM10.8 10h3.6v4h-3.6zM3.6 17h3.6v4h-3.6zM10.8 17h3.6v4h-3.6zM3.6 24h3.6v4h-3.6zM10.8 24h3.6v4h-3.6zM3.6 31h3.6v4h-3.6zM10.8 31h3.6v4h-3.6zM3.6 38h3.6v4h-3.6zM10.8 38h3.6v4h-3.6z"/><path fill="#2BA8A0" opacity=".65" d="M20 18h18v30h-18zM23.6 22h3.6v4h-3.6zM30.8 22h3.6v4h-3.6zM23.6 29h3.6v4h-3.6zM30.8 29h3.6v4h-3.6zM23.6 36h3.6v4h-3.6zM30.8 36h3.6v4h-3.6z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="38" height="48" viewBox="0 0 38 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 6h18v42h-18zM3.6 10h3.6v4h-3.6zM10.8 10h3.6v4h-3.6zM3.6 17h3.6v4h-3.6zM10.8 17h3.6v4h-3.6zM3.6 24h3.6v4h-3.6zM10.8 24h3.6v4h-3.6zM3.6 31h3.6v4h-3.6zM10.8 31h3.6v4h-3.6zM3.6 38h3.6v4h-3.6zM10.8 38h3.6v4h-3.6z"/><path opacity=".65" d="M20 18h18v30h-18zM23.6 22h3.6v4h-3.6zM30.8 22h3.6v4h-3.6zM23.6 29h3.6v4h-3.6zM30.8 29h3.6v4h-3.6zM23.6 36h3.6v4h-3.6zM30.8 36h3.6v4h-3.6z"/></g></svg>',
  },
  "l-17": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M0 46V32Q0 14 20 4Q40 14 40 32V46zM4.6 46V30.2Q4.6 16.3 20 8.6Q35.4 16.3 35.4 30.2V46z"/><path fill="#DD7A4E" opacity=".8" d="M7.7 46V28.9Q7.7 17.8 20 11.7Q32.3 17.8 32.3 28.9V46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 46V32Q0 14 20 4Q40 14 40 32V46zM4.6 46V30.2Q4.6 16.3 20 8.6Q35.4 16.3 35.4 30.2V46z"/><path opacity=".8" d="M7.7 46V28.9Q7.7 17.8 20 11.7Q32.3 17.8 32.3 28.9V46z"/></g></svg>',
  },
  "l-18": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M24 1L31.5 11L43.9 12.5L39 24L43.9 35.5L31.5 37L24 47L16.5 37L4.1 35.5L9 24L4.1 12.5L16.5 11zM24 9L29 15.3L37 16.5L34 24L37 31.5L29 32.7L24 39L19 32.7L11 31.5L14 24L11 16.5L19 15.3z"/><path fill="#5C9E4A" opacity=".75" d="M17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 1L31.5 11L43.9 12.5L39 24L43.9 35.5L31.5 37L24 47L16.5 37L4.1 35.5L9 24L4.1 12.5L16.5 11zM24 9L29 15.3L37 16.5L34 24L37 31.5L29 32.7L24 39L19 32.7L11 31.5L14 24L11 16.5L19 15.3z"/><path opacity=".75" d="M17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
  },
  "l-19": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M24 24Q31.3 12.5 24 1Q16.7 12.5 24 24zM24 24Q37.6 24.6 43.9 12.5Q30.3 11.9 24 24zM24 24Q30.3 36.1 43.9 35.5Q37.6 23.4 24 24zM24 24Q16.7 35.5 24 47Q31.3 35.5 24 24zM24 24Q10.4 23.4 4.1 35.5Q17.7 36.1 24 24zM24 24Q17.7 11.9 4.1 12.5Q10.4 24.6 24 24z"/><path fill="#3F86D8" opacity=".5" d="M24 24Q32.3 19.6 32 10.1Q23.7 14.6 24 24zM24 24Q32 29 40 24Q32 19 24 24zM24 24Q23.7 33.4 32 37.9Q32.3 28.4 24 24zM24 24Q15.7 28.4 16 37.9Q24.3 33.4 24 24zM24 24Q16 19 8 24Q16 29 24 24zM24 24Q24.3 14.6 16 10.1Q15.7 19.6 24 24z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 24Q31.3 12.5 24 1Q16.7 12.5 24 24zM24 24Q37.6 24.6 43.9 12.5Q30.3 11.9 24 24zM24 24Q30.3 36.1 43.9 35.5Q37.6 23.4 24 24zM24 24Q16.7 35.5 24 47Q31.3 35.5 24 24zM24 24Q10.4 23.4 4.1 35.5Q17.7 36.1 24 24zM24 24Q17.7 11.9 4.1 12.5Q10.4 24.6 24 24z"/><path opacity=".5" d="M24 24Q32.3 19.6 32 10.1Q23.7 14.6 24 24zM24 24Q32 29 40 24Q32 19 24 24zM24 24Q23.7 33.4 32 37.9Q32.3 28.4 24 24zM24 24Q15.7 28.4 16 37.9Q24.3 33.4 24 24zM24 24Q16 19 8 24Q16 29 24 24zM24 24Q24.3 14.6 16 10.1Q15.7 19.6 24 24z"/></g></svg>',
  },
  "l-20": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M16 16Q8.2 16.8 4.2 23.5Q12 22.7 16 16zM16 16Q9.8 11.3 2.2 13.4Q8.5 18.1 16 16zM16 16Q14.7 8.3 7.8 4.7Q9.1 12.4 16 16zM16 16Q20.3 9.5 17.8 2.1Q13.4 8.6 16 16zM16 16Q23.3 13.3 25.6 5.8Q18.2 8.5 16 16zM16 16Q23.2 19.1 30 15.1Q22.8 12.1 16 16zM16 16Q19.2 23.2 26.8 24.9Q23.6 17.8 16 16zM35 24Q28.3 24.7 24.9 30.4Q31.5 29.7 35 24zM35 24Q29.7 19.9 23.2 21.8Q28.5 25.8 35 24zM35 24Q33.9 17.4 27.9 14.3Q29 20.9 35 24zM35 24Q38.7 18.4 36.5 12.1Q32.8 17.7 35 24zM35 24Q41.3 21.7 43.2 15.3Q36.9 17.6 35 24zM35 24Q41.2 26.6 47 23.2Q40.8 20.6 35 24zM35 24Q37.7 30.1 44.2 31.6Q41.5 25.5 35 24z"/><path fill="#C45A94" opacity=".7" d="M15 18L17 18L18.4 46L13.6 46zM34 26L36 26L37.4 46L32.6 46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M16 16Q8.2 16.8 4.2 23.5Q12 22.7 16 16zM16 16Q9.8 11.3 2.2 13.4Q8.5 18.1 16 16zM16 16Q14.7 8.3 7.8 4.7Q9.1 12.4 16 16zM16 16Q20.3 9.5 17.8 2.1Q13.4 8.6 16 16zM16 16Q23.3 13.3 25.6 5.8Q18.2 8.5 16 16zM16 16Q23.2 19.1 30 15.1Q22.8 12.1 16 16zM16 16Q19.2 23.2 26.8 24.9Q23.6 17.8 16 16zM35 24Q28.3 24.7 24.9 30.4Q31.5 29.7 35 24zM35 24Q29.7 19.9 23.2 21.8Q28.5 25.8 35 24zM35 24Q33.9 17.4 27.9 14.3Q29 20.9 35 24zM35 24Q38.7 18.4 36.5 12.1Q32.8 17.7 35 24zM35 24Q41.3 21.7 43.2 15.3Q36.9 17.6 35 24zM35 24Q41.2 26.6 47 23.2Q40.8 20.6 35 24zM35 24Q37.7 30.1 44.2 31.6Q41.5 25.5 35 24z"/><path opacity=".7" d="M15 18L17 18L18.4 46L13.6 46zM34 26L36 26L37.4 46L32.6 46z"/></g></svg>',
  },
  "l-21": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M3 18a17 17 0 1 0 34 0a17 17 0 1 0 -34 0zM11 14a3 3 0 1 0 6 0a3 3 0 1 0 -6 0zM21 20a4 4 0 1 0 8 0a4 4 0 1 0 -8 0z"/><path fill="#B88A1E" opacity=".7" d="M18 36h4v12h-4z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M3 18a17 17 0 1 0 34 0a17 17 0 1 0 -34 0zM11 14a3 3 0 1 0 6 0a3 3 0 1 0 -6 0zM21 20a4 4 0 1 0 8 0a4 4 0 1 0 -8 0z"/><path opacity=".7" d="M18 36h4v12h-4z"/></g></svg>',
  },
  "l-22": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M13 10L26 24L0 24zM35 4L48 24L22 24z"/><path fill="#9B7BFF" opacity=".7" d="M3 26h42v20h-42zM8 46V36A4 4 0 0 1 16 36V46zM28 31h10v7h-10z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M13 10L26 24L0 24zM35 4L48 24L22 24z"/><path opacity=".7" d="M3 26h42v20h-42zM8 46V36A4 4 0 0 1 16 36V46zM28 31h10v7h-10z"/></g></svg>',
  },
  "l-23": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M12 4h4v4h-4zM20 4h4v4h-4zM28 4h4v4h-4zM12 8h20v40h-20zM18 48V33.6Q18 30 22 28Q26 30 26 33.6V48z"/><path fill="#2BA8A0" opacity=".65" d="M0 22h4v4h-4zM8 22h4v4h-4zM0 26h12v22h-12zM32 22h4v4h-4zM40 22h4v4h-4zM32 26h12v22h-12z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M12 4h4v4h-4zM20 4h4v4h-4zM28 4h4v4h-4zM12 8h20v40h-20zM18 48V33.6Q18 30 22 28Q26 30 26 33.6V48z"/><path opacity=".65" d="M0 22h4v4h-4zM8 22h4v4h-4zM0 26h12v22h-12zM32 22h4v4h-4zM40 22h4v4h-4zM32 26h12v22h-12z"/></g></svg>',
  },
  "l-24": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M14 28a10 10 0 0 1 20 0zM11.3 25.1Q6.4 21.9 .6 22.7Q5.5 25.8 11.3 25.1zM13.8 19.9Q10.8 14.9 5.2 13Q8.3 18 13.8 19.9zM18.4 16.3Q17.8 10.5 13.6 6.4Q14.2 12.2 18.4 16.3zM24 15Q26 9.5 24 4Q22 9.5 24 15zM29.6 16.3Q33.8 12.2 34.4 6.4Q30.2 10.5 29.6 16.3zM34.2 19.9Q39.7 18 42.8 13Q37.2 14.9 34.2 19.9zM36.7 25.1Q42.5 25.8 47.4 22.7Q41.6 21.9 36.7 25.1z"/><path fill="#DD7A4E" opacity=".7" d="M0 32q6 -3 12 0t12 0t12 0t12 0v3q-6 3 -12 0t-12 0t-12 0t-12 0zM0 40q6 -3 12 0t12 0t12 0t12 0v3q-6 3 -12 0t-12 0t-12 0t-12 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M14 28a10 10 0 0 1 20 0zM11.3 25.1Q6.4 21.9 .6 22.7Q5.5 25.8 11.3 25.1zM13.8 19.9Q10.8 14.9 5.2 13Q8.3 18 13.8 19.9zM18.4 16.3Q17.8 10.5 13.6 6.4Q14.2 12.2 18.4 16.3zM24 15Q26 9.5 24 4Q22 9.5 24 15zM29.6 16.3Q33.8 12.2 34.4 6.4Q30.2 10.5 29.6 16.3zM34.2 19.9Q39.7 18 42.8 13Q37.2 14.9 34.2 19.9zM36.7 25.1Q42.5 25.8 47.4 22.7Q41.6 21.9 36.7 25.1z"/><path opacity=".7" d="M0 32q6 -3 12 0t12 0t12 0t12 0v3q-6 3 -12 0t-12 0t-12 0t-12 0zM0 40q6 -3 12 0t12 0t12 0t12 0v3q-6 3 -12 0t-12 0t-12 0t-12 0z"/></g></svg>',
  },
  "l-25": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M24 8L44 44L4 44zM24 8L31 22L24 17L17 22z"/><path fill="#5C9E4A" opacity=".7" d="M24 4L30 17L24 13L18 17z"/><path fill="#5C9E4A" opacity=".7" d="M4 45h40v2h-40z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 8L44 44L4 44zM24 8L31 22L24 17L17 22z"/><path opacity=".7" d="M24 4L30 17L24 13L18 17z"/><path opacity=".7" d="M4 45h40v2h-40z"/></g></svg>',
  },
  "l-26": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="30" height="48" viewBox="0 0 30 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M15 16Q12.5 9.2 5.3 8.9Q7.8 15.7 15 16zM15 16Q22.2 15.7 24.7 8.9Q17.5 9.2 15 16zM15 22Q12.5 15.2 5.3 14.9Q7.8 21.7 15 22zM15 22Q22.2 21.7 24.7 14.9Q17.5 15.2 15 22zM15 28Q12.5 21.2 5.3 20.9Q7.8 27.7 15 28zM15 28Q22.2 27.7 24.7 20.9Q17.5 21.2 15 28zM15 34Q12.5 27.2 5.3 26.9Q7.8 33.7 15 34zM15 34Q22.2 33.7 24.7 26.9Q17.5 27.2 15 34zM15 40Q12.5 33.2 5.3 32.9Q7.8 39.7 15 40zM15 40Q22.2 39.7 24.7 32.9Q17.5 33.2 15 40zM15 12Q19 6.5 15 1Q11 6.5 15 12z"/><path fill="#3F86D8" opacity=".6" d="M14.3 10h1.4v37h-1.4z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="30" height="48" viewBox="0 0 30 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M15 16Q12.5 9.2 5.3 8.9Q7.8 15.7 15 16zM15 16Q22.2 15.7 24.7 8.9Q17.5 9.2 15 16zM15 22Q12.5 15.2 5.3 14.9Q7.8 21.7 15 22zM15 22Q22.2 21.7 24.7 14.9Q17.5 15.2 15 22zM15 28Q12.5 21.2 5.3 20.9Q7.8 27.7 15 28zM15 28Q22.2 27.7 24.7 20.9Q17.5 21.2 15 28zM15 34Q12.5 27.2 5.3 26.9Q7.8 33.7 15 34zM15 34Q22.2 33.7 24.7 26.9Q17.5 27.2 15 34zM15 40Q12.5 33.2 5.3 32.9Q7.8 39.7 15 40zM15 40Q22.2 39.7 24.7 32.9Q17.5 33.2 15 40zM15 12Q19 6.5 15 1Q11 6.5 15 12z"/><path opacity=".6" d="M14.3 10h1.4v37h-1.4z"/></g></svg>',
  },
  "l-27": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M8 0L10.2 2.7L13.7 2.3L13.3 5.8L16 8L13.3 10.2L13.7 13.7L10.2 13.3L8 16L5.8 13.3L2.3 13.7L2.7 10.2L0 8L2.7 5.8L2.3 2.3L5.8 2.7zM40 0L42.2 2.7L45.7 2.3L45.3 5.8L48 8L45.3 10.2L45.7 13.7L42.2 13.3L40 16L37.8 13.3L34.3 13.7L34.7 10.2L32 8L34.7 5.8L34.3 2.3L37.8 2.7zM24 16L26.2 18.7L29.7 18.3L29.3 21.8L32 24L29.3 26.2L29.7 29.7L26.2 29.3L24 32L21.8 29.3L18.3 29.7L18.7 26.2L16 24L18.7 21.8L18.3 18.3L21.8 18.7zM8 32L10.2 34.7L13.7 34.3L13.3 37.8L16 40L13.3 42.2L13.7 45.7L10.2 45.3L8 48L5.8 45.3L2.3 45.7L2.7 42.2L0 40L2.7 37.8L2.3 34.3L5.8 34.7zM40 32L42.2 34.7L45.7 34.3L45.3 37.8L48 40L45.3 42.2L45.7 45.7L42.2 45.3L40 48L37.8 45.3L34.3 45.7L34.7 42.2L32 40L34.7 37.8L34.3 34.3L37.8 34.7z"/><path fill="#C45A94" opacity=".6" d="M18.4 8a5.6 5.6 0 1 0 11.2 0a5.6 5.6 0 1 0 -11.2 0zM2.4 24a5.6 5.6 0 1 0 11.2 0a5.6 5.6 0 1 0 -11.2 0zM34.4 24a5.6 5.6 0 1 0 11.2 0a5.6 5.6 0 1 0 -11.2 0zM18.4 40a5.6 5.6 0 1 0 11.2 0a5.6 5.6 0 1 0 -11.2 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M8 0L10.2 2.7L13.7 2.3L13.3 5.8L16 8L13.3 10.2L13.7 13.7L10.2 13.3L8 16L5.8 13.3L2.3 13.7L2.7 10.2L0 8L2.7 5.8L2.3 2.3L5.8 2.7zM40 0L42.2 2.7L45.7 2.3L45.3 5.8L48 8L45.3 10.2L45.7 13.7L42.2 13.3L40 16L37.8 13.3L34.3 13.7L34.7 10.2L32 8L34.7 5.8L34.3 2.3L37.8 2.7zM24 16L26.2 18.7L29.7 18.3L29.3 21.8L32 24L29.3 26.2L29.7 29.7L26.2 29.3L24 32L21.8 29.3L18.3 29.7L18.7 26.2L16 24L18.7 21.8L18.3 18.3L21.8 18.7zM8 32L10.2 34.7L13.7 34.3L13.3 37.8L16 40L13.3 42.2L13.7 45.7L10.2 45.3L8 48L5.8 45.3L2.3 45.7L2.7 42.2L0 40L2.7 37.8L2.3 34.3L5.8 34.7zM40 32L42.2 34.7L45.7 34.3L45.3 37.8L48 40L45.3 42.2L45.7 45.7L42.2 45.3L40 48L37.8 45.3L34.3 45.7L34.7 42.2L32 40L34.7 37.8L34.3 34.3L37.8 34.7z"/><path opacity=".6" d="M18.4 8a5.6 5.6 0 1 0 11.2 0a5.6 5.6 0 1 0 -11.2 0zM2.4 24a5.6 5.6 0 1 0 11.2 0a5.6 5.6 0 1 0 -11.2 0zM34.4 24a5.6 5.6 0 1 0 11.2 0a5.6 5.6 0 1 0 -11.2 0zM18.4 40a5.6 5.6 0 1 0 11.2 0a5.6 5.6 0 1 0 -11.2 0z"/></g></svg>',
  },
  "l-28": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M18 4Q40 18 34 34H18z"/><path fill="#B88A1E" opacity=".7" d="M2 37h36q-2 8 -10 8h-16q-8 0 -10 -8z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M18 4Q40 18 34 34H18z"/><path opacity=".7" d="M2 37h36q-2 8 -10 8h-16q-8 0 -10 -8z"/></g></svg>',
  },
  "l-29": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M9 16a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM13 16a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/><path fill="#9B7BFF" opacity=".7" d="M1 31a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM5 31a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/><path fill="#FF8A5C" opacity=".5" d="M17 31a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM21 31a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M9 16a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM13 16a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/><path opacity=".7" d="M1 31a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM5 31a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/><path opacity=".5" d="M17 31a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM21 31a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/></g></svg>',
  },
  "l-30": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M0 46V30Q0 12 20 2Q40 12 40 30V46zM15 22a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM18 27L22 27L24 37L16 37z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 46V30Q0 12 20 2Q40 12 40 30V46zM15 22a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM18 27L22 27L24 37L16 37z"/></g></svg>',
  },
  "l-31": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="46" height="48" viewBox="0 0 46 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M0 24h14v24h-14zM2.8 28h2.8v4h-2.8zM8.4 28h2.8v4h-2.8zM2.8 35h2.8v4h-2.8zM8.4 35h2.8v4h-2.8z"/><path fill="#DD7A4E" opacity=".65" d="M16 4h14v44h-14zM18.8 8h2.8v4h-2.8zM24.4 8h2.8v4h-2.8zM18.8 15h2.8v4h-2.8zM24.4 15h2.8v4h-2.8zM18.8 22h2.8v4h-2.8zM24.4 22h2.8v4h-2.8zM18.8 29h2.8v4h-2.8zM24.4 29h2.8v4h-2.8zM18.8 36h2.8v4h-2.8zM24.4 36h2.8v4h-2.8z"/><path fill="#2F6F8F" d="M32 14h14v34h-14zM34.8 18h2.8v4h-2.8zM40.4 18h2.8v4h-2.8zM34.8 25h2.8v4h-2.8zM40.4 25h2.8v4h-2.8zM34.8 32h2.8v4h-2.8zM40.4 32h2.8v4h-2.8zM34.8 39h2.8v4h-2.8zM40.4 39h2.8v4h-2.8z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="46" height="48" viewBox="0 0 46 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 24h14v24h-14zM2.8 28h2.8v4h-2.8zM8.4 28h2.8v4h-2.8zM2.8 35h2.8v4h-2.8zM8.4 35h2.8v4h-2.8z"/><path opacity=".65" d="M16 4h14v44h-14zM18.8 8h2.8v4h-2.8zM24.4 8h2.8v4h-2.8zM18.8 15h2.8v4h-2.8zM24.4 15h2.8v4h-2.8zM18.8 22h2.8v4h-2.8zM24.4 22h2.8v4h-2.8zM18.8 29h2.8v4h-2.8zM24.4 29h2.8v4h-2.8zM18.8 36h2.8v4h-2.8zM24.4 36h2.8v4h-2.8z"/><path d="M32 14h14v34h-14zM34.8 18h2.8v4h-2.8zM40.4 18h2.8v4h-2.8zM34.8 25h2.8v4h-2.8zM40.4 25h2.8v4h-2.8zM34.8 32h2.8v4h-2.8zM40.4 32h2.8v4h-2.8zM34.8 39h2.8v4h-2.8zM40.4 39h2.8v4h-2.8z"/></g></svg>',
  },
  "l-32": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M0 46V24A20 20 0 0 1 40 24V46zM3.3 46V24A16.7 16.7 0 0 1 36.7 24V46z"/><path fill="#5C9E4A" opacity=".8" d="M5.6 46V24A14.4 14.4 0 0 1 34.4 24V46zM8.9 46V24A11.1 11.1 0 0 1 31.1 24V46z"/><path fill="#C98A2B" opacity=".6" d="M11.1 46V24A8.9 8.9 0 0 1 28.9 24V46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 46V24A20 20 0 0 1 40 24V46zM3.3 46V24A16.7 16.7 0 0 1 36.7 24V46z"/><path opacity=".8" d="M5.6 46V24A14.4 14.4 0 0 1 34.4 24V46zM8.9 46V24A11.1 11.1 0 0 1 31.1 24V46z"/><path opacity=".6" d="M11.1 46V24A8.9 8.9 0 0 1 28.9 24V46z"/></g></svg>',
  },
  "l-33": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M24 1L30.5 8.3L40.3 7.7L39.7 17.5L47 24L39.7 30.5L40.3 40.3L30.5 39.7L24 47L17.5 39.7L7.7 40.3L8.3 30.5L1 24L8.3 17.5L7.7 7.7L17.5 8.3zM24 9L27.8 14.8L34.6 13.4L33.2 20.2L39 24L33.2 27.8L34.6 34.6L27.8 33.2L24 39L20.2 33.2L13.4 34.6L14.8 27.8L9 24L14.8 20.2L13.4 13.4L20.2 14.8z"/><path fill="#3F86D8" opacity=".75" d="M24 15L26.3 18.5L30.4 17.6L29.5 21.7L33 24L29.5 26.3L30.4 30.4L26.3 29.5L24 33L21.7 29.5L17.6 30.4L18.5 26.3L15 24L18.5 21.7L17.6 17.6L21.7 18.5z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 1L30.5 8.3L40.3 7.7L39.7 17.5L47 24L39.7 30.5L40.3 40.3L30.5 39.7L24 47L17.5 39.7L7.7 40.3L8.3 30.5L1 24L8.3 17.5L7.7 7.7L17.5 8.3zM24 9L27.8 14.8L34.6 13.4L33.2 20.2L39 24L33.2 27.8L34.6 34.6L27.8 33.2L24 39L20.2 33.2L13.4 34.6L14.8 27.8L9 24L14.8 20.2L13.4 13.4L20.2 14.8z"/><path opacity=".75" d="M24 15L26.3 18.5L30.4 17.6L29.5 21.7L33 24L29.5 26.3L30.4 30.4L26.3 29.5L24 33L21.7 29.5L17.6 30.4L18.5 26.3L15 24L18.5 21.7L17.6 17.6L21.7 18.5z"/></g></svg>',
  },
  "l-34": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M24 24Q29.5 12.5 24 1Q18.5 12.5 24 24zM24 24Q36 19.8 40.3 7.7Q28.2 12 24 24zM24 24Q35.5 29.5 47 24Q35.5 18.5 24 24zM24 24Q28.2 36 40.3 40.3Q36 28.2 24 24zM24 24Q18.5 35.5 24 47Q29.5 35.5 24 24zM24 24Q12 28.2 7.7 40.3Q19.8 36 24 24zM24 24Q12.5 18.5 1 24Q12.5 29.5 24 24zM24 24Q19.8 12 7.7 7.7Q12 19.8 24 24z"/><path fill="#C45A94" opacity=".5" d="M24 24Q30.5 18 30.1 9.2Q23.6 15.2 24 24zM24 24Q32.8 24.4 38.8 17.9Q30 17.5 24 24zM24 24Q30 30.5 38.8 30.1Q32.8 23.6 24 24zM24 24Q23.6 32.8 30.1 38.8Q30.5 30 24 24zM24 24Q17.5 30 17.9 38.8Q24.4 32.8 24 24zM24 24Q15.2 23.6 9.2 30.1Q18 30.5 24 24zM24 24Q18 17.5 9.2 17.9Q15.2 24.4 24 24zM24 24Q24.4 15.2 17.9 9.2Q17.5 18 24 24z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 24Q29.5 12.5 24 1Q18.5 12.5 24 24zM24 24Q36 19.8 40.3 7.7Q28.2 12 24 24zM24 24Q35.5 29.5 47 24Q35.5 18.5 24 24zM24 24Q28.2 36 40.3 40.3Q36 28.2 24 24zM24 24Q18.5 35.5 24 47Q29.5 35.5 24 24zM24 24Q12 28.2 7.7 40.3Q19.8 36 24 24zM24 24Q12.5 18.5 1 24Q12.5 29.5 24 24zM24 24Q19.8 12 7.7 7.7Q12 19.8 24 24z"/><path opacity=".5" d="M24 24Q30.5 18 30.1 9.2Q23.6 15.2 24 24zM24 24Q32.8 24.4 38.8 17.9Q30 17.5 24 24zM24 24Q30 30.5 38.8 30.1Q32.8 23.6 24 24zM24 24Q23.6 32.8 30.1 38.8Q30.5 30 24 24zM24 24Q17.5 30 17.9 38.8Q24.4 32.8 24 24zM24 24Q15.2 23.6 9.2 30.1Q18 30.5 24 24zM24 24Q18 17.5 9.2 17.9Q15.2 24.4 24 24zM24 24Q24.4 15.2 17.9 9.2Q17.5 18 24 24z"/></g></svg>',
  },
  "l-35": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M22 20Q13.1 20.9 8.5 28.6Q17.4 27.7 22 20zM22 20Q14.9 14.6 6.3 17Q13.4 22.4 22 20zM22 20Q20.5 11.2 12.6 7.1Q14.1 15.9 22 20zM22 20Q27 12.6 24 4.1Q19 11.6 22 20zM22 20Q30.4 16.9 33 8.3Q24.6 11.4 22 20zM22 20Q30.2 23.5 38 19Q29.7 15.5 22 20zM22 20Q25.6 28.2 34.3 30.2Q30.7 22 22 20z"/><path fill="#B88A1E" opacity=".7" d="M21 22L23 22L24.4 46L19.6 46z"/><path fill="#2E7D6B" opacity=".8" d="M0 44q5.5 -3 11 0t11 0t11 0t11 0v3q-5.5 3 -11 0t-11 0t-11 0t-11 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M22 20Q13.1 20.9 8.5 28.6Q17.4 27.7 22 20zM22 20Q14.9 14.6 6.3 17Q13.4 22.4 22 20zM22 20Q20.5 11.2 12.6 7.1Q14.1 15.9 22 20zM22 20Q27 12.6 24 4.1Q19 11.6 22 20zM22 20Q30.4 16.9 33 8.3Q24.6 11.4 22 20zM22 20Q30.2 23.5 38 19Q29.7 15.5 22 20zM22 20Q25.6 28.2 34.3 30.2Q30.7 22 22 20z"/><path opacity=".7" d="M21 22L23 22L24.4 46L19.6 46z"/><path opacity=".8" d="M0 44q5.5 -3 11 0t11 0t11 0t11 0v3q-5.5 3 -11 0t-11 0t-11 0t-11 0z"/></g></svg>',
  },
  "l-36": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="32" height="48" viewBox="0 0 32 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M16 6L25 17L7 17zM16 15L28 26L4 26zM16 24L31 35L1 35z"/><path fill="#9B7BFF" opacity=".7" d="M14 36h4v10h-4z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="32" height="48" viewBox="0 0 32 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M16 6L25 17L7 17zM16 15L28 26L4 26zM16 24L31 35L1 35z"/><path opacity=".7" d="M14 36h4v10h-4z"/></g></svg>',
  },
  "l-37": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M6 22A14 14 0 0 1 34 22z"/><path fill="#2BA8A0" opacity=".7" d="M2 24h36v22h-36zM14 46V36.4Q14 31 20 28Q26 31 26 36.4V46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M6 22A14 14 0 0 1 34 22z"/><path opacity=".7" d="M2 24h36v22h-36zM14 46V36.4Q14 31 20 28Q26 31 26 36.4V46z"/></g></svg>',
  },
  "l-38": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="26" height="48" viewBox="0 0 26 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M2 4h4.4v4h-4.4zM10.8 4h4.4v4h-4.4zM19.6 4h4.4v4h-4.4zM2 8h22v40h-22zM9 24V18A4 4 0 0 1 17 18V24zM9 48V36A4 4 0 0 1 17 36V48z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="26" height="48" viewBox="0 0 26 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M2 4h4.4v4h-4.4zM10.8 4h4.4v4h-4.4zM19.6 4h4.4v4h-4.4zM2 8h22v40h-22zM9 24V18A4 4 0 0 1 17 18V24zM9 48V36A4 4 0 0 1 17 36V48z"/></g></svg>',
  },
  "l-39": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M8 14a12 12 0 1 0 24 0a12 12 0 1 0 -24 0z"/><path fill="#5C9E4A" opacity=".9" d="M0 30q5 -3 10 0t10 0t10 0t10 0v4q-5 3 -10 0t-10 0t-10 0t-10 0z"/><path fill="#C98A2B" opacity=".6" d="M0 39q5 -3 10 0t10 0t10 0t10 0v4q-5 3 -10 0t-10 0t-10 0t-10 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M8 14a12 12 0 1 0 24 0a12 12 0 1 0 -24 0z"/><path opacity=".9" d="M0 30q5 -3 10 0t10 0t10 0t10 0v4q-5 3 -10 0t-10 0t-10 0t-10 0z"/><path opacity=".6" d="M0 39q5 -3 10 0t10 0t10 0t10 0v4q-5 3 -10 0t-10 0t-10 0t-10 0z"/></g></svg>',
  },
  "l-40": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M16 20L32 44L0 44z"/><path fill="#3F86D8" opacity=".6" d="M33 14L48 44L18 44z"/><path fill="#E0703C" opacity=".8" d="M8 9a6 6 0 1 0 12 0a6 6 0 1 0 -12 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M16 20L32 44L0 44z"/><path opacity=".6" d="M33 14L48 44L18 44z"/><path opacity=".8" d="M8 9a6 6 0 1 0 12 0a6 6 0 1 0 -12 0z"/></g></svg>',
  },
  "l-41": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M24 46Q29.7 18.9 3.8 9.2Q-1.9 36.3 24 46z"/><path fill="#C45A94" opacity=".55" d="M24 46Q48.7 43.1 50 18.3Q25.3 21.2 24 46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 46Q29.7 18.9 3.8 9.2Q-1.9 36.3 24 46z"/><path opacity=".55" d="M24 46Q48.7 43.1 50 18.3Q25.3 21.2 24 46z"/></g></svg>',
  },
  "l-42": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M6 0L12 6L6 12L0 6zM30 0L36 6L30 12L24 6zM18 12L24 18L18 24L12 18zM42 12L48 18L42 24L36 18zM6 24L12 30L6 36L0 30zM30 24L36 30L30 36L24 30zM18 36L24 42L18 48L12 42zM42 36L48 42L42 48L36 42z"/><path fill="#B88A1E" opacity=".6" d="M18 0L24 6L18 12L12 6zM42 0L48 6L42 12L36 6zM6 12L12 18L6 24L0 18zM30 12L36 18L30 24L24 18zM18 24L24 30L18 36L12 30zM42 24L48 30L42 36L36 30zM6 36L12 42L6 48L0 42zM30 36L36 42L30 48L24 42z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M6 0L12 6L6 12L0 6zM30 0L36 6L30 12L24 6zM18 12L24 18L18 24L12 18zM42 12L48 18L42 24L36 18zM6 24L12 30L6 36L0 30zM30 24L36 30L30 36L24 30zM18 36L24 42L18 48L12 42zM42 36L48 42L42 48L36 42z"/><path opacity=".6" d="M18 0L24 6L18 12L12 6zM42 0L48 6L42 12L36 6zM6 12L12 18L6 24L0 18zM30 12L36 18L30 24L24 18zM18 24L24 30L18 36L12 30zM42 24L48 30L42 36L36 30zM6 36L12 42L6 48L0 42zM30 36L36 42L30 48L24 42z"/></g></svg>',
  },
  "l-43": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M14 8Q30 20 24 34H14z"/><path fill="#9B7BFF" opacity=".6" d="M30 4Q48 18 42 34H30z"/><path fill="#FF8A5C" opacity=".85" d="M2 37h44q-2 8 -10 8h-24q-8 0 -10 -8z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M14 8Q30 20 24 34H14z"/><path opacity=".6" d="M30 4Q48 18 42 34H30z"/><path opacity=".85" d="M2 37h44q-2 8 -10 8h-24q-8 0 -10 -8z"/></g></svg>',
  },
  "l-44": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M1 16a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM5 16a11 11 0 1 0 22 0a11 11 0 1 0 -22 0zM17 32a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM21 32a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/><path fill="#2BA8A0" opacity=".55" d="M17 16a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM21 16a11 11 0 1 0 22 0a11 11 0 1 0 -22 0zM1 32a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM5 32a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M1 16a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM5 16a11 11 0 1 0 22 0a11 11 0 1 0 -22 0zM17 32a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM21 32a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/><path opacity=".55" d="M17 16a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM21 16a11 11 0 1 0 22 0a11 11 0 1 0 -22 0zM1 32a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM5 32a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/></g></svg>',
  },
  "l-45": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M22 2L42 9V24Q42 40 22 47Q2 40 2 24V9zM17 18a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM20 23L24 23L26 33L18 33z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M22 2L42 9V24Q42 40 22 47Q2 40 2 24V9zM17 18a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM20 23L24 23L26 33L18 33z"/></g></svg>',
  },
  "l-46": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="48" viewBox="0 0 24 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M0 2h24v46h-24zM4.8 6h4.8v4h-4.8zM14.4 6h4.8v4h-4.8zM4.8 13h4.8v4h-4.8zM14.4 13h4.8v4h-4.8zM4.8 20h4.8v4h-4.8zM14.4 20h4.8v4h-4.8zM4.8 27h4.8v4h-4.8zM14.4 27h4.8v4h-4.8zM4.8 34h4.8v4h-4.8zM14.4 34h4.8v4h-4.8z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="48" viewBox="0 0 24 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 2h24v46h-24zM4.8 6h4.8v4h-4.8zM14.4 6h4.8v4h-4.8zM4.8 13h4.8v4h-4.8zM14.4 13h4.8v4h-4.8zM4.8 20h4.8v4h-4.8zM14.4 20h4.8v4h-4.8zM4.8 27h4.8v4h-4.8zM14.4 27h4.8v4h-4.8zM4.8 34h4.8v4h-4.8zM14.4 34h4.8v4h-4.8z"/></g></svg>',
  },
  "l-47": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M0 46V32Q0 14 20 4Q40 14 40 32V46zM3.3 46V30.7Q3.3 15.7 20 7.3Q36.7 15.7 36.7 30.7V46z"/><path fill="#3F86D8" opacity=".8" d="M5.6 46V29.8Q5.6 16.8 20 9.6Q34.4 16.8 34.4 29.8V46zM8.9 46V28.4Q8.9 18.4 20 12.9Q31.1 18.4 31.1 28.4V46z"/><path fill="#E0703C" opacity=".6" d="M11.1 46V27.6Q11.1 19.6 20 15.1Q28.9 19.6 28.9 27.6V46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 46V32Q0 14 20 4Q40 14 40 32V46zM3.3 46V30.7Q3.3 15.7 20 7.3Q36.7 15.7 36.7 30.7V46z"/><path opacity=".8" d="M5.6 46V29.8Q5.6 16.8 20 9.6Q34.4 16.8 34.4 29.8V46zM8.9 46V28.4Q8.9 18.4 20 12.9Q31.1 18.4 31.1 28.4V46z"/><path opacity=".6" d="M11.1 46V27.6Q11.1 19.6 20 15.1Q28.9 19.6 28.9 27.6V46z"/></g></svg>',
  },
  "l-48": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M24 1L28.6 9.7L37.5 5.4L36.1 15.2L45.9 16.9L39 24L45.9 31.1L36.1 32.8L37.5 42.6L28.6 38.3L24 47L19.4 38.3L10.5 42.6L11.9 32.8L2.1 31.1L9 24L2.1 16.9L11.9 15.2L10.5 5.4L19.4 9.7zM24 9L27.1 14.5L32.8 11.9L32.1 18.1L38.3 19.4L34 24L38.3 28.6L32.1 29.9L32.8 36.1L27.1 33.5L24 39L20.9 33.5L15.2 36.1L15.9 29.9L9.7 28.6L14 24L9.7 19.4L15.9 18.1L15.2 11.9L20.9 14.5z"/><path fill="#C45A94" opacity=".75" d="M17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 1L28.6 9.7L37.5 5.4L36.1 15.2L45.9 16.9L39 24L45.9 31.1L36.1 32.8L37.5 42.6L28.6 38.3L24 47L19.4 38.3L10.5 42.6L11.9 32.8L2.1 31.1L9 24L2.1 16.9L11.9 15.2L10.5 5.4L19.4 9.7zM24 9L27.1 14.5L32.8 11.9L32.1 18.1L38.3 19.4L34 24L38.3 28.6L32.1 29.9L32.8 36.1L27.1 33.5L24 39L20.9 33.5L15.2 36.1L15.9 29.9L9.7 28.6L14 24L9.7 19.4L15.9 18.1L15.2 11.9L20.9 14.5z"/><path opacity=".75" d="M17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
  },
  "l-49": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M24 24Q28.4 12.5 24 1Q19.6 12.5 24 24zM24 24Q34.3 17.3 37.5 5.4Q27.2 12.1 24 24zM24 24Q36.3 24.6 45.9 16.9Q33.6 16.3 24 24zM24 24Q33.6 31.7 45.9 31.1Q36.3 23.4 24 24zM24 24Q27.2 35.9 37.5 42.6Q34.3 30.7 24 24zM24 24Q19.6 35.5 24 47Q28.4 35.5 24 24zM24 24Q13.7 30.7 10.5 42.6Q20.8 35.9 24 24zM24 24Q11.7 23.4 2.1 31.1Q14.4 31.7 24 24zM24 24Q14.4 16.3 2.1 16.9Q11.7 24.6 24 24zM24 24Q20.8 12.1 10.5 5.4Q13.7 17.3 24 24z"/><path fill="#B88A1E" opacity=".5" d="M24 24Q29.3 17.3 28.9 8.8Q23.6 15.5 24 24zM24 24Q32.2 21.7 36.9 14.6Q28.7 16.9 24 24zM24 24Q32 27 40 24Q32 21 24 24zM24 24Q28.7 31.1 36.9 33.4Q32.2 26.3 24 24zM24 24Q23.6 32.5 28.9 39.2Q29.3 30.7 24 24zM24 24Q18.7 30.7 19.1 39.2Q24.4 32.5 24 24zM24 24Q15.8 26.3 11.1 33.4Q19.3 31.1 24 24zM24 24Q16 21 8 24Q16 27 24 24zM24 24Q19.3 16.9 11.1 14.6Q15.8 21.7 24 24zM24 24Q24.4 15.5 19.1 8.8Q18.7 17.3 24 24z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 24Q28.4 12.5 24 1Q19.6 12.5 24 24zM24 24Q34.3 17.3 37.5 5.4Q27.2 12.1 24 24zM24 24Q36.3 24.6 45.9 16.9Q33.6 16.3 24 24zM24 24Q33.6 31.7 45.9 31.1Q36.3 23.4 24 24zM24 24Q27.2 35.9 37.5 42.6Q34.3 30.7 24 24zM24 24Q19.6 35.5 24 47Q28.4 35.5 24 24zM24 24Q13.7 30.7 10.5 42.6Q20.8 35.9 24 24zM24 24Q11.7 23.4 2.1 31.1Q14.4 31.7 24 24zM24 24Q14.4 16.3 2.1 16.9Q11.7 24.6 24 24zM24 24Q20.8 12.1 10.5 5.4Q13.7 17.3 24 24z"/><path opacity=".5" d="M24 24Q29.3 17.3 28.9 8.8Q23.6 15.5 24 24zM24 24Q32.2 21.7 36.9 14.6Q28.7 16.9 24 24zM24 24Q32 27 40 24Q32 21 24 24zM24 24Q28.7 31.1 36.9 33.4Q32.2 26.3 24 24zM24 24Q23.6 32.5 28.9 39.2Q29.3 30.7 24 24zM24 24Q18.7 30.7 19.1 39.2Q24.4 32.5 24 24zM24 24Q15.8 26.3 11.1 33.4Q19.3 31.1 24 24zM24 24Q16 21 8 24Q16 27 24 24zM24 24Q19.3 16.9 11.1 14.6Q15.8 21.7 24 24zM24 24Q24.4 15.5 19.1 8.8Q18.7 17.3 24 24z"/></g></svg>',
  },
  "l-50": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M18 20Q9.1 20.9 4.5 28.6Q13.4 27.7 18 20zM18 20Q10.9 14.6 2.3 17Q9.4 22.4 18 20zM18 20Q16.5 11.2 8.6 7.1Q10.1 15.9 18 20zM18 20Q23 12.6 20 4.1Q15 11.6 18 20zM18 20Q26.4 16.9 29 8.3Q20.6 11.4 18 20zM18 20Q26.2 23.5 34 19Q25.7 15.5 18 20zM18 20Q21.6 28.2 30.3 30.2Q26.7 22 18 20z"/><path fill="#9B7BFF" opacity=".7" d="M17 22L19 22L20.4 46L15.6 46z"/><path fill="#FF8A5C" opacity=".8" d="M33 9a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M18 20Q9.1 20.9 4.5 28.6Q13.4 27.7 18 20zM18 20Q10.9 14.6 2.3 17Q9.4 22.4 18 20zM18 20Q16.5 11.2 8.6 7.1Q10.1 15.9 18 20zM18 20Q23 12.6 20 4.1Q15 11.6 18 20zM18 20Q26.4 16.9 29 8.3Q20.6 11.4 18 20zM18 20Q26.2 23.5 34 19Q25.7 15.5 18 20zM18 20Q21.6 28.2 30.3 30.2Q26.7 22 18 20z"/><path opacity=".7" d="M17 22L19 22L20.4 46L15.6 46z"/><path opacity=".8" d="M33 9a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
  },
  "l-51": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M12 42Q28 23 12 4Q-4 23 12 42zM36 42Q52 23 36 4Q20 23 36 42z"/><path fill="#2BA8A0" opacity=".6" d="M24 42Q38 28 24 14Q10 28 24 42z"/><path fill="#E8A33D" opacity=".8" d="M4 44h40v3h-40z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M12 42Q28 23 12 4Q-4 23 12 42zM36 42Q52 23 36 4Q20 23 36 42z"/><path opacity=".6" d="M24 42Q38 28 24 14Q10 28 24 42z"/><path opacity=".8" d="M4 44h40v3h-40z"/></g></svg>',
  },
  "l-52": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M0 24a22 22 0 1 0 44 0a22 22 0 1 0 -44 0zM22 9L36 22L8 22zM12 24h20v13h-20z"/><path fill="#DD7A4E" opacity=".8" d="M18 37V31A4 4 0 0 1 26 31V37z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 24a22 22 0 1 0 44 0a22 22 0 1 0 -44 0zM22 9L36 22L8 22zM12 24h20v13h-20z"/><path opacity=".8" d="M18 37V31A4 4 0 0 1 26 31V37z"/></g></svg>',
  },
  "l-53": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M0 14h4.4v4h-4.4zM8.7 14h4.4v4h-4.4zM17.5 14h4.4v4h-4.4zM26.2 14h4.4v4h-4.4zM34.9 14h4.4v4h-4.4zM43.6 14h4.4v4h-4.4zM0 18h48v30h-48zM17 48V31A7 7 0 0 1 31 31V48zM5 40V31.5A3.5 3.5 0 0 1 12 31.5V40zM36 40V31.5A3.5 3.5 0 0 1 43 31.5V40z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 14h4.4v4h-4.4zM8.7 14h4.4v4h-4.4zM17.5 14h4.4v4h-4.4zM26.2 14h4.4v4h-4.4zM34.9 14h4.4v4h-4.4zM43.6 14h4.4v4h-4.4zM0 18h48v30h-48zM17 48V31A7 7 0 0 1 31 31V48zM5 40V31.5A3.5 3.5 0 0 1 12 31.5V40zM36 40V31.5A3.5 3.5 0 0 1 43 31.5V40z"/></g></svg>',
  },
  "l-54": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M0 10q6 -5 12 0t12 0t12 0t12 0v5q-6 5 -12 0t-12 0t-12 0t-12 0z"/><path fill="#3F86D8" opacity=".75" d="M0 22q6 -5 12 0t12 0t12 0t12 0v5q-6 5 -12 0t-12 0t-12 0t-12 0z"/><path fill="#E0703C" opacity=".5" d="M0 34q6 -5 12 0t12 0t12 0t12 0v5q-6 5 -12 0t-12 0t-12 0t-12 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 10q6 -5 12 0t12 0t12 0t12 0v5q-6 5 -12 0t-12 0t-12 0t-12 0z"/><path opacity=".75" d="M0 22q6 -5 12 0t12 0t12 0t12 0v5q-6 5 -12 0t-12 0t-12 0t-12 0z"/><path opacity=".5" d="M0 34q6 -5 12 0t12 0t12 0t12 0v5q-6 5 -12 0t-12 0t-12 0t-12 0z"/></g></svg>',
  },
  "l-55": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M10 22a14 14 0 1 0 28 0a14 14 0 1 0 -28 0zM24 20L42 44L6 44z"/><path fill="#C45A94" opacity=".65" d="M24 25L39 44L9 44z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M10 22a14 14 0 1 0 28 0a14 14 0 1 0 -28 0zM24 20L42 44L6 44z"/><path opacity=".65" d="M24 25L39 44L9 44z"/></g></svg>',
  },
  "l-56": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M24 46Q38 24 24 2Q10 24 24 46z"/><path fill="#B88A1E" opacity=".6" d="M24 46Q19.8 25.6 -.8 22.7Q3.4 43.1 24 46zM24 46Q44.6 43.1 48.8 22.7Q28.2 25.6 24 46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 46Q38 24 24 2Q10 24 24 46z"/><path opacity=".6" d="M24 46Q19.8 25.6 -.8 22.7Q3.4 43.1 24 46zM24 46Q44.6 43.1 48.8 22.7Q28.2 25.6 24 46z"/></g></svg>',
  },
  "l-57": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M.8 8a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM8 2.4L9.7 6.3L13.6 8L9.7 9.7L8 13.6L6.3 9.7L2.4 8L6.3 6.3zM32.8 8a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM40 2.4L41.7 6.3L45.6 8L41.7 9.7L40 13.6L38.3 9.7L34.4 8L38.3 6.3zM16.8 24a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM24 18.4L25.7 22.3L29.6 24L25.7 25.7L24 29.6L22.3 25.7L18.4 24L22.3 22.3zM.8 40a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM8 34.4L9.7 38.3L13.6 40L9.7 41.7L8 45.6L6.3 41.7L2.4 40L6.3 38.3zM32.8 40a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM40 34.4L41.7 38.3L45.6 40L41.7 41.7L40 45.6L38.3 41.7L34.4 40L38.3 38.3z"/><path fill="#9B7BFF" opacity=".6" d="M24 0L25.7 6.3L32 8L25.7 9.7L24 16L22.3 9.7L16 8L22.3 6.3zM8 16L9.7 22.3L16 24L9.7 25.7L8 32L6.3 25.7L0 24L6.3 22.3zM40 16L41.7 22.3L48 24L41.7 25.7L40 32L38.3 25.7L32 24L38.3 22.3zM24 32L25.7 38.3L32 40L25.7 41.7L24 48L22.3 41.7L16 40L22.3 38.3z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M.8 8a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM8 2.4L9.7 6.3L13.6 8L9.7 9.7L8 13.6L6.3 9.7L2.4 8L6.3 6.3zM32.8 8a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM40 2.4L41.7 6.3L45.6 8L41.7 9.7L40 13.6L38.3 9.7L34.4 8L38.3 6.3zM16.8 24a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM24 18.4L25.7 22.3L29.6 24L25.7 25.7L24 29.6L22.3 25.7L18.4 24L22.3 22.3zM.8 40a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM8 34.4L9.7 38.3L13.6 40L9.7 41.7L8 45.6L6.3 41.7L2.4 40L6.3 38.3zM32.8 40a7.2 7.2 0 1 0 14.4 0a7.2 7.2 0 1 0 -14.4 0zM40 34.4L41.7 38.3L45.6 40L41.7 41.7L40 45.6L38.3 41.7L34.4 40L38.3 38.3z"/><path opacity=".6" d="M24 0L25.7 6.3L32 8L25.7 9.7L24 16L22.3 9.7L16 8L22.3 6.3zM8 16L9.7 22.3L16 24L9.7 25.7L8 32L6.3 25.7L0 24L6.3 22.3zM40 16L41.7 22.3L48 24L41.7 25.7L40 32L38.3 25.7L32 24L38.3 22.3zM24 32L25.7 38.3L32 40L25.7 41.7L24 48L22.3 41.7L16 40L22.3 38.3z"/></g></svg>',
  },
  "l-58": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M22 2L38 30L6 30zM21 8h2v22h-2z"/><path fill="#2BA8A0" opacity=".7" d="M0 35q5.5 -3 11 0t11 0t11 0t11 0v3q-5.5 3 -11 0t-11 0t-11 0t-11 0zM0 42q5.5 -3 11 0t11 0t11 0t11 0v3q-5.5 3 -11 0t-11 0t-11 0t-11 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M22 2L38 30L6 30zM21 8h2v22h-2z"/><path opacity=".7" d="M0 35q5.5 -3 11 0t11 0t11 0t11 0v3q-5.5 3 -11 0t-11 0t-11 0t-11 0zM0 42q5.5 -3 11 0t11 0t11 0t11 0v3q-5.5 3 -11 0t-11 0t-11 0t-11 0z"/></g></svg>',
  },
  "l-59": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M1 24a23 23 0 1 0 46 0a23 23 0 1 0 -46 0zM5 24a19 19 0 1 0 38 0a19 19 0 1 0 -38 0z"/><path fill="#DD7A4E" opacity=".75" d="M9 24a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM13 24a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/><path fill="#2F6F8F" opacity=".55" d="M17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M1 24a23 23 0 1 0 46 0a23 23 0 1 0 -46 0zM5 24a19 19 0 1 0 38 0a19 19 0 1 0 -38 0z"/><path opacity=".75" d="M9 24a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM13 24a11 11 0 1 0 22 0a11 11 0 1 0 -22 0z"/><path opacity=".55" d="M17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
  },
  "l-60": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M24 1L30.5 8.3L40.3 7.7L39.7 17.5L47 24L39.7 30.5L40.3 40.3L30.5 39.7L24 47L17.5 39.7L7.7 40.3L8.3 30.5L1 24L8.3 17.5L7.7 7.7L17.5 8.3zM19 19a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM22 24L26 24L28 34L20 34z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 1L30.5 8.3L40.3 7.7L39.7 17.5L47 24L39.7 30.5L40.3 40.3L30.5 39.7L24 47L17.5 39.7L7.7 40.3L8.3 30.5L1 24L8.3 17.5L7.7 7.7L17.5 8.3zM19 19a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM22 24L26 24L28 34L20 34z"/></g></svg>',
  },
  "l-61": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="46" height="48" viewBox="0 0 46 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M0 16h14v32h-14zM2.8 20h2.8v4h-2.8zM8.4 20h2.8v4h-2.8zM2.8 27h2.8v4h-2.8zM8.4 27h2.8v4h-2.8zM2.8 34h2.8v4h-2.8zM8.4 34h2.8v4h-2.8z"/><path fill="#3F86D8" opacity=".65" d="M16 2h14v46h-14zM18.8 6h2.8v4h-2.8zM24.4 6h2.8v4h-2.8zM18.8 13h2.8v4h-2.8zM24.4 13h2.8v4h-2.8zM18.8 20h2.8v4h-2.8zM24.4 20h2.8v4h-2.8zM18.8 27h2.8v4h-2.8zM24.4 27h2.8v4h-2.8zM18.8 34h2.8v4h-2.8zM24.4 34h2.8v4h-2.8z"/><path fill="#E0703C" d="M32 16h14v32h-14zM34.8 20h2.8v4h-2.8zM40.4 20h2.8v4h-2.8zM34.8 27h2.8v4h-2.8zM40.4 27h2.8v4h-2.8zM34.8 34h2.8v4h-2.8zM40.4 34h2.8v4h-2.8z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="46" height="48" viewBox="0 0 46 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 16h14v32h-14zM2.8 20h2.8v4h-2.8zM8.4 20h2.8v4h-2.8zM2.8 27h2.8v4h-2.8zM8.4 27h2.8v4h-2.8zM2.8 34h2.8v4h-2.8zM8.4 34h2.8v4h-2.8z"/><path opacity=".65" d="M16 2h14v46h-14zM18.8 6h2.8v4h-2.8zM24.4 6h2.8v4h-2.8zM18.8 13h2.8v4h-2.8zM24.4 13h2.8v4h-2.8zM18.8 20h2.8v4h-2.8zM24.4 20h2.8v4h-2.8zM18.8 27h2.8v4h-2.8zM24.4 27h2.8v4h-2.8zM18.8 34h2.8v4h-2.8zM24.4 34h2.8v4h-2.8z"/><path d="M32 16h14v32h-14zM34.8 20h2.8v4h-2.8zM40.4 20h2.8v4h-2.8zM34.8 27h2.8v4h-2.8zM40.4 27h2.8v4h-2.8zM34.8 34h2.8v4h-2.8zM40.4 34h2.8v4h-2.8z"/></g></svg>',
  },
  "l-62": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M0 46V24A20 20 0 0 1 40 24V46zM2.6 46V24A17.4 17.4 0 0 1 37.4 24V46z"/><path fill="#C45A94" opacity=".8" d="M4.3 46V24A15.7 15.7 0 0 1 35.7 24V46zM7 46V24A13 13 0 0 1 33 24V46z"/><path fill="#4B6CB7" opacity=".6" d="M8.7 46V24A11.3 11.3 0 0 1 31.3 24V46zM11.3 46V24A8.7 8.7 0 0 1 28.7 24V46z"/><path fill="#8C2F6B" d="M13 46V24A7 7 0 0 1 27 24V46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 46V24A20 20 0 0 1 40 24V46zM2.6 46V24A17.4 17.4 0 0 1 37.4 24V46z"/><path opacity=".8" d="M4.3 46V24A15.7 15.7 0 0 1 35.7 24V46zM7 46V24A13 13 0 0 1 33 24V46z"/><path opacity=".6" d="M8.7 46V24A11.3 11.3 0 0 1 31.3 24V46zM11.3 46V24A8.7 8.7 0 0 1 28.7 24V46z"/><path d="M13 46V24A7 7 0 0 1 27 24V46z"/></g></svg>',
  },
  "l-63": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M24 1L28.4 7.6L35.5 4.1L36 12L43.9 12.5L40.4 19.6L47 24L40.4 28.4L43.9 35.5L36 36L35.5 43.9L28.4 40.4L24 47L19.6 40.4L12.5 43.9L12 36L4.1 35.5L7.6 28.4L1 24L7.6 19.6L4.1 12.5L12 12L12.5 4.1L19.6 7.6zM24 9L26.6 14.3L31.5 11L31.1 16.9L37 16.5L33.7 21.4L39 24L33.7 26.6L37 31.5L31.1 31.1L31.5 37L26.6 33.7L24 39L21.4 33.7L16.5 37L16.9 31.1L11 31.5L14.3 26.6L9 24L14.3 21.4L11 16.5L16.9 16.9L16.5 11L21.4 14.3z"/><path fill="#B88A1E" opacity=".75" d="M24 15L25.6 18.2L28.5 16.2L28.2 19.8L31.8 19.5L29.8 22.4L33 24L29.8 25.6L31.8 28.5L28.2 28.2L28.5 31.8L25.6 29.8L24 33L22.4 29.8L19.5 31.8L19.8 28.2L16.2 28.5L18.2 25.6L15 24L18.2 22.4L16.2 19.5L19.8 19.8L19.5 16.2L22.4 18.2z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 1L28.4 7.6L35.5 4.1L36 12L43.9 12.5L40.4 19.6L47 24L40.4 28.4L43.9 35.5L36 36L35.5 43.9L28.4 40.4L24 47L19.6 40.4L12.5 43.9L12 36L4.1 35.5L7.6 28.4L1 24L7.6 19.6L4.1 12.5L12 12L12.5 4.1L19.6 7.6zM24 9L26.6 14.3L31.5 11L31.1 16.9L37 16.5L33.7 21.4L39 24L33.7 26.6L37 31.5L31.1 31.1L31.5 37L26.6 33.7L24 39L21.4 33.7L16.5 37L16.9 31.1L11 31.5L14.3 26.6L9 24L14.3 21.4L11 16.5L16.9 16.9L16.5 11L21.4 14.3z"/><path opacity=".75" d="M24 15L25.6 18.2L28.5 16.2L28.2 19.8L31.8 19.5L29.8 22.4L33 24L29.8 25.6L31.8 28.5L28.2 28.2L28.5 31.8L25.6 29.8L24 33L22.4 29.8L19.5 31.8L19.8 28.2L16.2 28.5L18.2 25.6L15 24L18.2 22.4L16.2 19.5L19.8 19.8L19.5 16.2L22.4 18.2z"/></g></svg>',
  },
  "l-64": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M24 24Q27.7 12.5 24 1Q20.3 12.5 24 24zM24 24Q32.9 15.9 35.5 4.1Q26.6 12.2 24 24zM24 24Q35.8 21.4 43.9 12.5Q32.1 15.1 24 24zM24 24Q35.5 27.7 47 24Q35.5 20.3 24 24zM24 24Q32.1 32.9 43.9 35.5Q35.8 26.6 24 24zM24 24Q26.6 35.8 35.5 43.9Q32.9 32.1 24 24zM24 24Q20.3 35.5 24 47Q27.7 35.5 24 24zM24 24Q15.1 32.1 12.5 43.9Q21.4 35.8 24 24zM24 24Q12.2 26.6 4.1 35.5Q15.9 32.9 24 24zM24 24Q12.5 20.3 1 24Q12.5 27.7 24 24zM24 24Q15.9 15.1 4.1 12.5Q12.2 21.4 24 24zM24 24Q21.4 12.2 12.5 4.1Q15.1 15.9 24 24z"/><path fill="#9B7BFF" opacity=".5" d="M24 24Q28.5 16.9 28.1 8.5Q23.7 15.6 24 24zM24 24Q31.4 20.1 35.3 12.7Q27.9 16.6 24 24zM24 24Q32.4 24.3 39.5 19.9Q31.1 19.5 24 24zM24 24Q31.1 28.5 39.5 28.1Q32.4 23.7 24 24zM24 24Q27.9 31.4 35.3 35.3Q31.4 27.9 24 24zM24 24Q23.7 32.4 28.1 39.5Q28.5 31.1 24 24zM24 24Q19.5 31.1 19.9 39.5Q24.3 32.4 24 24zM24 24Q16.6 27.9 12.7 35.3Q20.1 31.4 24 24zM24 24Q15.6 23.7 8.5 28.1Q16.9 28.5 24 24zM24 24Q16.9 19.5 8.5 19.9Q15.6 24.3 24 24zM24 24Q20.1 16.6 12.7 12.7Q16.6 20.1 24 24zM24 24Q24.3 15.6 19.9 8.5Q19.5 16.9 24 24z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 24Q27.7 12.5 24 1Q20.3 12.5 24 24zM24 24Q32.9 15.9 35.5 4.1Q26.6 12.2 24 24zM24 24Q35.8 21.4 43.9 12.5Q32.1 15.1 24 24zM24 24Q35.5 27.7 47 24Q35.5 20.3 24 24zM24 24Q32.1 32.9 43.9 35.5Q35.8 26.6 24 24zM24 24Q26.6 35.8 35.5 43.9Q32.9 32.1 24 24zM24 24Q20.3 35.5 24 47Q27.7 35.5 24 24zM24 24Q15.1 32.1 12.5 43.9Q21.4 35.8 24 24zM24 24Q12.2 26.6 4.1 35.5Q15.9 32.9 24 24zM24 24Q12.5 20.3 1 24Q12.5 27.7 24 24zM24 24Q15.9 15.1 4.1 12.5Q12.2 21.4 24 24zM24 24Q21.4 12.2 12.5 4.1Q15.1 15.9 24 24z"/><path opacity=".5" d="M24 24Q28.5 16.9 28.1 8.5Q23.7 15.6 24 24zM24 24Q31.4 20.1 35.3 12.7Q27.9 16.6 24 24zM24 24Q32.4 24.3 39.5 19.9Q31.1 19.5 24 24zM24 24Q31.1 28.5 39.5 28.1Q32.4 23.7 24 24zM24 24Q27.9 31.4 35.3 35.3Q31.4 27.9 24 24zM24 24Q23.7 32.4 28.1 39.5Q28.5 31.1 24 24zM24 24Q19.5 31.1 19.9 39.5Q24.3 32.4 24 24zM24 24Q16.6 27.9 12.7 35.3Q20.1 31.4 24 24zM24 24Q15.6 23.7 8.5 28.1Q16.9 28.5 24 24zM24 24Q16.9 19.5 8.5 19.9Q15.6 24.3 24 24zM24 24Q20.1 16.6 12.7 12.7Q16.6 20.1 24 24zM24 24Q24.3 15.6 19.9 8.5Q19.5 16.9 24 24z"/></g></svg>',
  },
  "l-65": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M24 14Q16.8 14.7 13 21Q20.3 20.2 24 14zM24 14Q18.2 9.6 11.2 11.6Q17 16 24 14zM24 14Q22.8 6.8 16.4 3.5Q17.6 10.7 24 14zM24 14Q28 8 25.6 1.1Q21.6 7.1 24 14zM24 14Q30.8 11.5 32.9 4.5Q26.1 7 24 14zM24 14Q30.7 16.8 37 13.2Q30.3 10.3 24 14zM24 14Q26.9 20.6 34 22.3Q31.1 15.6 24 14zM9 25Q4 25.5 1.4 29.8Q6.4 29.3 9 25zM9 25Q5 21.9 .2 23.3Q4.2 26.4 9 25zM9 25Q8.2 20 3.7 17.7Q4.5 22.7 9 25zM9 25Q11.8 20.8 10.1 16.1Q7.3 20.3 9 25zM9 25Q13.7 23.3 15.2 18.4Q10.4 20.2 9 25zM9 25Q13.6 27 18 24.4Q13.3 22.5 9 25zM9 25Q11 29.6 15.9 30.7Q13.9 26.1 9 25zM39 25Q34 25.5 31.4 29.8Q36.4 29.3 39 25zM39 25Q35 21.9 30.2 23.3Q34.2 26.4 39 25zM39 25Q38.2 20 33.7 17.7Q34.5 22.7 39 25zM39 25Q41.8 20.8 40.1 16.1Q37.3 20.3 39 25zM39 25Q43.7 23.3 45.2 18.4Q40.4 20.2 39 25zM39 25Q43.6 27 48 24.4Q43.3 22.5 39 25zM39 25Q41 29.6 45.9 30.7Q43.9 26.1 39 25z"/><path fill="#2BA8A0" opacity=".7" d="M23 16L25 16L26.4 46L21.6 46zM8 27L10 27L11.4 46L6.6 46zM38 27L40 27L41.4 46L36.6 46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 14Q16.8 14.7 13 21Q20.3 20.2 24 14zM24 14Q18.2 9.6 11.2 11.6Q17 16 24 14zM24 14Q22.8 6.8 16.4 3.5Q17.6 10.7 24 14zM24 14Q28 8 25.6 1.1Q21.6 7.1 24 14zM24 14Q30.8 11.5 32.9 4.5Q26.1 7 24 14zM24 14Q30.7 16.8 37 13.2Q30.3 10.3 24 14zM24 14Q26.9 20.6 34 22.3Q31.1 15.6 24 14zM9 25Q4 25.5 1.4 29.8Q6.4 29.3 9 25zM9 25Q5 21.9 .2 23.3Q4.2 26.4 9 25zM9 25Q8.2 20 3.7 17.7Q4.5 22.7 9 25zM9 25Q11.8 20.8 10.1 16.1Q7.3 20.3 9 25zM9 25Q13.7 23.3 15.2 18.4Q10.4 20.2 9 25zM9 25Q13.6 27 18 24.4Q13.3 22.5 9 25zM9 25Q11 29.6 15.9 30.7Q13.9 26.1 9 25zM39 25Q34 25.5 31.4 29.8Q36.4 29.3 39 25zM39 25Q35 21.9 30.2 23.3Q34.2 26.4 39 25zM39 25Q38.2 20 33.7 17.7Q34.5 22.7 39 25zM39 25Q41.8 20.8 40.1 16.1Q37.3 20.3 39 25zM39 25Q43.7 23.3 45.2 18.4Q40.4 20.2 39 25zM39 25Q43.6 27 48 24.4Q43.3 22.5 39 25zM39 25Q41 29.6 45.9 30.7Q43.9 26.1 39 25z"/><path opacity=".7" d="M23 16L25 16L26.4 46L21.6 46zM8 27L10 27L11.4 46L6.6 46zM38 27L40 27L41.4 46L36.6 46z"/></g></svg>',
  },
  "l-66": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M1 22a12 12 0 1 0 24 0a12 12 0 1 0 -24 0zM12 35h2.5v11h-2.5z"/><path fill="#DD7A4E" opacity=".65" d="M18 15a13 13 0 1 0 26 0a13 13 0 1 0 -26 0zM30 29h2.5v17h-2.5z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M1 22a12 12 0 1 0 24 0a12 12 0 1 0 -24 0zM12 35h2.5v11h-2.5z"/><path opacity=".65" d="M18 15a13 13 0 1 0 26 0a13 13 0 1 0 -26 0zM30 29h2.5v17h-2.5z"/></g></svg>',
  },
  "l-67": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M20 3L38 18L38 46L2 46L2 18zM10 22h8v8h-8zM22 22h8v8h-8zM15 46V39A5 5 0 0 1 25 39V46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M20 3L38 18L38 46L2 46L2 18zM10 22h8v8h-8zM22 22h8v8h-8zM15 46V39A5 5 0 0 1 25 39V46z"/></g></svg>',
  },
  "l-68": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M0 4h4.7v4h-4.7zM9.3 4h4.7v4h-4.7zM0 8h14v40h-14zM5 14h4v6h-4z"/><path fill="#3F86D8" opacity=".65" d="M14 22h3.7v4h-3.7zM21.4 22h3.7v4h-3.7zM28.9 22h3.7v4h-3.7zM36.3 22h3.7v4h-3.7zM14 26h26v22h-26zM22 48V39Q22 34.5 27 32Q32 34.5 32 39V48z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 4h4.7v4h-4.7zM9.3 4h4.7v4h-4.7zM0 8h14v40h-14zM5 14h4v6h-4z"/><path opacity=".65" d="M14 22h3.7v4h-3.7zM21.4 22h3.7v4h-3.7zM28.9 22h3.7v4h-3.7zM36.3 22h3.7v4h-3.7zM14 26h26v22h-26zM22 48V39Q22 34.5 27 32Q32 34.5 32 39V48z"/></g></svg>',
  },
  "l-69": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M0 32a22 22 0 0 1 44 0zM8 32a14 14 0 0 1 28 0z"/><path fill="#C45A94" opacity=".7" d="M12 32a10 10 0 0 1 20 0z"/><path fill="#4B6CB7" opacity=".8" d="M0 36q5.5 -3 11 0t11 0t11 0t11 0v3q-5.5 3 -11 0t-11 0t-11 0t-11 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 32a22 22 0 0 1 44 0zM8 32a14 14 0 0 1 28 0z"/><path opacity=".7" d="M12 32a10 10 0 0 1 20 0z"/><path opacity=".8" d="M0 36q5.5 -3 11 0t11 0t11 0t11 0v3q-5.5 3 -11 0t-11 0t-11 0t-11 0z"/></g></svg>',
  },
  "l-70": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M12 26L24 44L0 44zM36 26L48 44L24 44z"/><path fill="#B88A1E" opacity=".6" d="M24 8L37 44L11 44z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M12 26L24 44L0 44zM36 26L48 44L24 44z"/><path opacity=".6" d="M24 8L37 44L11 44z"/></g></svg>',
  },
  "l-71": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M22 46Q50 24 22 2Q-6 24 22 46zM22 46Q24 29 22 12Q20 29 22 46z"/><path fill="#9B7BFF" opacity=".6" d="M22 46Q14 35 1.1 39.2Q9.1 50.2 22 46zM22 46Q34.9 50.2 42.9 39.2Q30 35 22 46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M22 46Q50 24 22 2Q-6 24 22 46zM22 46Q24 29 22 12Q20 29 22 46z"/><path opacity=".6" d="M22 46Q14 35 1.1 39.2Q9.1 50.2 22 46zM22 46Q34.9 50.2 42.9 39.2Q30 35 22 46z"/></g></svg>',
  },
  "l-72": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M12 .5L15.3 4L20.1 3.9L20 8.7L23.5 12L20 15.3L20.1 20.1L15.3 20L12 23.5L8.7 20L3.9 20.1L4 15.3L.5 12L4 8.7L3.9 3.9L8.7 4zM12 6L13.7 8L16.2 7.8L16 10.3L18 12L16 13.7L16.2 16.2L13.7 16L12 18L10.3 16L7.8 16.2L8 13.7L6 12L8 10.3L7.8 7.8L10.3 8zM36 24.5L39.3 28L44.1 27.9L44 32.7L47.5 36L44 39.3L44.1 44.1L39.3 44L36 47.5L32.7 44L27.9 44.1L28 39.3L24.5 36L28 32.7L27.9 27.9L32.7 28zM36 30L37.7 32L40.2 31.8L40 34.3L42 36L40 37.7L40.2 40.2L37.7 40L36 42L34.3 40L31.8 40.2L32 37.7L30 36L32 34.3L31.8 31.8L34.3 32z"/><path fill="#2BA8A0" opacity=".6" d="M36 .5L39.3 4L44.1 3.9L44 8.7L47.5 12L44 15.3L44.1 20.1L39.3 20L36 23.5L32.7 20L27.9 20.1L28 15.3L24.5 12L28 8.7L27.9 3.9L32.7 4zM36 6L37.7 8L40.2 7.8L40 10.3L42 12L40 13.7L40.2 16.2L37.7 16L36 18L34.3 16L31.8 16.2L32 13.7L30 12L32 10.3L31.8 7.8L34.3 8zM12 24.5L15.3 28L20.1 27.9L20 32.7L23.5 36L20 39.3L20.1 44.1L15.3 44L12 47.5L8.7 44L3.9 44.1L4 39.3L.5 36L4 32.7L3.9 27.9L8.7 28zM12 30L13.7 32L16.2 31.8L16 34.3L18 36L16 37.7L16.2 40.2L13.7 40L12 42L10.3 40L7.8 40.2L8 37.7L6 36L8 34.3L7.8 31.8L10.3 32z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M12 .5L15.3 4L20.1 3.9L20 8.7L23.5 12L20 15.3L20.1 20.1L15.3 20L12 23.5L8.7 20L3.9 20.1L4 15.3L.5 12L4 8.7L3.9 3.9L8.7 4zM12 6L13.7 8L16.2 7.8L16 10.3L18 12L16 13.7L16.2 16.2L13.7 16L12 18L10.3 16L7.8 16.2L8 13.7L6 12L8 10.3L7.8 7.8L10.3 8zM36 24.5L39.3 28L44.1 27.9L44 32.7L47.5 36L44 39.3L44.1 44.1L39.3 44L36 47.5L32.7 44L27.9 44.1L28 39.3L24.5 36L28 32.7L27.9 27.9L32.7 28zM36 30L37.7 32L40.2 31.8L40 34.3L42 36L40 37.7L40.2 40.2L37.7 40L36 42L34.3 40L31.8 40.2L32 37.7L30 36L32 34.3L31.8 31.8L34.3 32z"/><path opacity=".6" d="M36 .5L39.3 4L44.1 3.9L44 8.7L47.5 12L44 15.3L44.1 20.1L39.3 20L36 23.5L32.7 20L27.9 20.1L28 15.3L24.5 12L28 8.7L27.9 3.9L32.7 4zM36 6L37.7 8L40.2 7.8L40 10.3L42 12L40 13.7L40.2 16.2L37.7 16L36 18L34.3 16L31.8 16.2L32 13.7L30 12L32 10.3L31.8 7.8L34.3 8zM12 24.5L15.3 28L20.1 27.9L20 32.7L23.5 36L20 39.3L20.1 44.1L15.3 44L12 47.5L8.7 44L3.9 44.1L4 39.3L.5 36L4 32.7L3.9 27.9L8.7 28zM12 30L13.7 32L16.2 31.8L16 34.3L18 36L16 37.7L16.2 40.2L13.7 40L12 42L10.3 40L7.8 40.2L8 37.7L6 36L8 34.3L7.8 31.8L10.3 32z"/></g></svg>',
  },
  "l-73": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M0 22a22 22 0 1 0 44 0a22 22 0 1 0 -44 0zM23 7L23 28L36 28zM20 12L20 28L10 28zM9 31h26v3h-26z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 22a22 22 0 1 0 44 0a22 22 0 1 0 -44 0zM23 7L23 28L36 28zM20 12L20 28L10 28zM9 31h26v3h-26z"/></g></svg>',
  },
  "l-74": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M16 9a8 8 0 1 0 16 0a8 8 0 1 0 -16 0zM30.3 19.4a8 8 0 1 0 16 0a8 8 0 1 0 -16 0zM24.8 36.1a8 8 0 1 0 16 0a8 8 0 1 0 -16 0zM7.2 36.1a8 8 0 1 0 16 0a8 8 0 1 0 -16 0zM1.7 19.4a8 8 0 1 0 16 0a8 8 0 1 0 -16 0z"/><path fill="#5C9E4A" opacity=".6" d="M18 24a6 6 0 1 0 12 0a6 6 0 1 0 -12 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M16 9a8 8 0 1 0 16 0a8 8 0 1 0 -16 0zM30.3 19.4a8 8 0 1 0 16 0a8 8 0 1 0 -16 0zM24.8 36.1a8 8 0 1 0 16 0a8 8 0 1 0 -16 0zM7.2 36.1a8 8 0 1 0 16 0a8 8 0 1 0 -16 0zM1.7 19.4a8 8 0 1 0 16 0a8 8 0 1 0 -16 0z"/><path opacity=".6" d="M18 24a6 6 0 1 0 12 0a6 6 0 1 0 -12 0z"/></g></svg>',
  },
  "l-75": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="48" viewBox="0 0 24 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M1 12a11 11 0 1 0 22 0a11 11 0 1 0 -22 0zM5 12a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/><path fill="#3F86D8" opacity=".75" d="M10 24h4v23h-4zM14 34h6v4h-6zM14 42h8v4h-8z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="48" viewBox="0 0 24 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M1 12a11 11 0 1 0 22 0a11 11 0 1 0 -22 0zM5 12a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/><path opacity=".75" d="M10 24h4v23h-4zM14 34h6v4h-6zM14 42h8v4h-8z"/></g></svg>',
  },
  "l-76": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="46" height="48" viewBox="0 0 46 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M0 28h14v20h-14zM2.8 32h2.8v4h-2.8zM8.4 32h2.8v4h-2.8zM2.8 39h2.8v4h-2.8zM8.4 39h2.8v4h-2.8z"/><path fill="#C45A94" opacity=".65" d="M16 16h14v32h-14zM18.8 20h2.8v4h-2.8zM24.4 20h2.8v4h-2.8zM18.8 27h2.8v4h-2.8zM24.4 27h2.8v4h-2.8zM18.8 34h2.8v4h-2.8zM24.4 34h2.8v4h-2.8z"/><path fill="#4B6CB7" d="M32 4h14v44h-14zM34.8 8h2.8v4h-2.8zM40.4 8h2.8v4h-2.8zM34.8 15h2.8v4h-2.8zM40.4 15h2.8v4h-2.8zM34.8 22h2.8v4h-2.8zM40.4 22h2.8v4h-2.8zM34.8 29h2.8v4h-2.8zM40.4 29h2.8v4h-2.8zM34.8 36h2.8v4h-2.8zM40.4 36h2.8v4h-2.8z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="46" height="48" viewBox="0 0 46 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 28h14v20h-14zM2.8 32h2.8v4h-2.8zM8.4 32h2.8v4h-2.8zM2.8 39h2.8v4h-2.8zM8.4 39h2.8v4h-2.8z"/><path opacity=".65" d="M16 16h14v32h-14zM18.8 20h2.8v4h-2.8zM24.4 20h2.8v4h-2.8zM18.8 27h2.8v4h-2.8zM24.4 27h2.8v4h-2.8zM18.8 34h2.8v4h-2.8zM24.4 34h2.8v4h-2.8z"/><path d="M32 4h14v44h-14zM34.8 8h2.8v4h-2.8zM40.4 8h2.8v4h-2.8zM34.8 15h2.8v4h-2.8zM40.4 15h2.8v4h-2.8zM34.8 22h2.8v4h-2.8zM40.4 22h2.8v4h-2.8zM34.8 29h2.8v4h-2.8zM40.4 29h2.8v4h-2.8zM34.8 36h2.8v4h-2.8zM40.4 36h2.8v4h-2.8z"/></g></svg>',
  },
  "l-77": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M0 46V32Q0 14 20 4Q40 14 40 32V46zM2.6 46V31Q2.6 15.3 20 6.6Q37.4 15.3 37.4 31V46z"/><path fill="#B88A1E" opacity=".8" d="M4.3 46V30.3Q4.3 16.2 20 8.3Q35.7 16.2 35.7 30.3V46zM7 46V29.2Q7 17.5 20 11Q33 17.5 33 29.2V46z"/><path fill="#2E7D6B" opacity=".6" d="M8.7 46V28.5Q8.7 18.3 20 12.7Q31.3 18.3 31.3 28.5V46zM11.3 46V27.5Q11.3 19.7 20 15.3Q28.7 19.7 28.7 27.5V46z"/><path fill="#7A5A12" d="M13 46V26.8Q13 20.5 20 17Q27 20.5 27 26.8V46z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 46V32Q0 14 20 4Q40 14 40 32V46zM2.6 46V31Q2.6 15.3 20 6.6Q37.4 15.3 37.4 31V46z"/><path opacity=".8" d="M4.3 46V30.3Q4.3 16.2 20 8.3Q35.7 16.2 35.7 30.3V46zM7 46V29.2Q7 17.5 20 11Q33 17.5 33 29.2V46z"/><path opacity=".6" d="M8.7 46V28.5Q8.7 18.3 20 12.7Q31.3 18.3 31.3 28.5V46zM11.3 46V27.5Q11.3 19.7 20 15.3Q28.7 19.7 28.7 27.5V46z"/><path d="M13 46V26.8Q13 20.5 20 17Q27 20.5 27 26.8V46z"/></g></svg>',
  },
  "l-78": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M24 1L26.9 9.3L32.8 2.8L32.3 11.5L40.3 7.7L36.5 15.7L45.2 15.2L38.7 21.1L47 24L38.7 26.9L45.2 32.8L36.5 32.3L40.3 40.3L32.3 36.5L32.8 45.2L26.9 38.7L24 47L21.1 38.7L15.2 45.2L15.7 36.5L7.7 40.3L11.5 32.3L2.8 32.8L9.3 26.9L1 24L9.3 21.1L2.8 15.2L11.5 15.7L7.7 7.7L15.7 11.5L15.2 2.8L21.1 9.3zM24 9L26 14.2L29.7 10.1L29.6 15.7L34.6 13.4L32.3 18.4L37.9 18.3L33.8 22L39 24L33.8 26L37.9 29.7L32.3 29.6L34.6 34.6L29.6 32.3L29.7 37.9L26 33.8L24 39L22 33.8L18.3 37.9L18.4 32.3L13.4 34.6L15.7 29.6L10.1 29.7L14.2 26L9 24L14.2 22L10.1 18.3L15.7 18.4L13.4 13.4L18.4 15.7L18.3 10.1L22 14.2z"/><path fill="#9B7BFF" opacity=".75" d="M17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 1L26.9 9.3L32.8 2.8L32.3 11.5L40.3 7.7L36.5 15.7L45.2 15.2L38.7 21.1L47 24L38.7 26.9L45.2 32.8L36.5 32.3L40.3 40.3L32.3 36.5L32.8 45.2L26.9 38.7L24 47L21.1 38.7L15.2 45.2L15.7 36.5L7.7 40.3L11.5 32.3L2.8 32.8L9.3 26.9L1 24L9.3 21.1L2.8 15.2L11.5 15.7L7.7 7.7L15.7 11.5L15.2 2.8L21.1 9.3zM24 9L26 14.2L29.7 10.1L29.6 15.7L34.6 13.4L32.3 18.4L37.9 18.3L33.8 22L39 24L33.8 26L37.9 29.7L32.3 29.6L34.6 34.6L29.6 32.3L29.7 37.9L26 33.8L24 39L22 33.8L18.3 37.9L18.4 32.3L13.4 34.6L15.7 29.6L10.1 29.7L14.2 26L9 24L14.2 22L10.1 18.3L15.7 18.4L13.4 13.4L18.4 15.7L18.3 10.1L22 14.2z"/><path opacity=".75" d="M17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
  },
  "l-79": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M24 24Q27.1 12.5 24 1Q20.9 12.5 24 24zM24 24Q31.8 15 34 3.3Q26.2 12.3 24 24zM24 24Q35 19.3 42 9.7Q31 14.4 24 24zM24 24Q35.9 24.5 46.4 18.9Q34.5 18.4 24 24zM24 24Q34.5 29.6 46.4 29.1Q35.9 23.5 24 24zM24 24Q31 33.6 42 38.3Q35 28.7 24 24zM24 24Q26.2 35.7 34 44.7Q31.8 33 24 24zM24 24Q20.9 35.5 24 47Q27.1 35.5 24 24zM24 24Q16.2 33 14 44.7Q21.8 35.7 24 24zM24 24Q13 28.7 6 38.3Q17 33.6 24 24zM24 24Q12.1 23.5 1.6 29.1Q13.5 29.6 24 24zM24 24Q13.5 18.4 1.6 18.9Q12.1 24.5 24 24zM24 24Q17 14.4 6 9.7Q13 19.3 24 24zM24 24Q21.8 12.3 14 3.3Q16.2 15 24 24z"/><path fill="#2BA8A0" opacity=".5" d="M24 24Q27.9 16.7 27.6 8.4Q23.7 15.7 24 24zM24 24Q30.7 19.1 34 11.5Q27.3 16.4 24 24zM24 24Q32.1 22.5 38.4 17.1Q30.3 18.6 24 24zM24 24Q32 26.1 40 24Q32 21.9 24 24zM24 24Q30.3 29.4 38.4 30.9Q32.1 25.5 24 24zM24 24Q27.3 31.6 34 36.5Q30.7 28.9 24 24zM24 24Q23.7 32.3 27.6 39.6Q27.9 31.3 24 24zM24 24Q20.1 31.3 20.4 39.6Q24.3 32.3 24 24zM24 24Q17.3 28.9 14 36.5Q20.7 31.6 24 24zM24 24Q15.9 25.5 9.6 30.9Q17.7 29.4 24 24zM24 24Q16 21.9 8 24Q16 26.1 24 24zM24 24Q17.7 18.6 9.6 17.1Q15.9 22.5 24 24zM24 24Q20.7 16.4 14 11.5Q17.3 19.1 24 24zM24 24Q24.3 15.7 20.4 8.4Q20.1 16.7 24 24z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 24Q27.1 12.5 24 1Q20.9 12.5 24 24zM24 24Q31.8 15 34 3.3Q26.2 12.3 24 24zM24 24Q35 19.3 42 9.7Q31 14.4 24 24zM24 24Q35.9 24.5 46.4 18.9Q34.5 18.4 24 24zM24 24Q34.5 29.6 46.4 29.1Q35.9 23.5 24 24zM24 24Q31 33.6 42 38.3Q35 28.7 24 24zM24 24Q26.2 35.7 34 44.7Q31.8 33 24 24zM24 24Q20.9 35.5 24 47Q27.1 35.5 24 24zM24 24Q16.2 33 14 44.7Q21.8 35.7 24 24zM24 24Q13 28.7 6 38.3Q17 33.6 24 24zM24 24Q12.1 23.5 1.6 29.1Q13.5 29.6 24 24zM24 24Q13.5 18.4 1.6 18.9Q12.1 24.5 24 24zM24 24Q17 14.4 6 9.7Q13 19.3 24 24zM24 24Q21.8 12.3 14 3.3Q16.2 15 24 24z"/><path opacity=".5" d="M24 24Q27.9 16.7 27.6 8.4Q23.7 15.7 24 24zM24 24Q30.7 19.1 34 11.5Q27.3 16.4 24 24zM24 24Q32.1 22.5 38.4 17.1Q30.3 18.6 24 24zM24 24Q32 26.1 40 24Q32 21.9 24 24zM24 24Q30.3 29.4 38.4 30.9Q32.1 25.5 24 24zM24 24Q27.3 31.6 34 36.5Q30.7 28.9 24 24zM24 24Q23.7 32.3 27.6 39.6Q27.9 31.3 24 24zM24 24Q20.1 31.3 20.4 39.6Q24.3 32.3 24 24zM24 24Q17.3 28.9 14 36.5Q20.7 31.6 24 24zM24 24Q15.9 25.5 9.6 30.9Q17.7 29.4 24 24zM24 24Q16 21.9 8 24Q16 26.1 24 24zM24 24Q17.7 18.6 9.6 17.1Q15.9 22.5 24 24zM24 24Q20.7 16.4 14 11.5Q17.3 19.1 24 24zM24 24Q24.3 15.7 20.4 8.4Q20.1 16.7 24 24z"/></g></svg>',
  },
  "l-80": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M0 22a22 22 0 1 0 44 0a22 22 0 1 0 -44 0zM22 18Q14.2 18.8 10.2 25.5Q18 24.7 22 18zM22 18Q15.8 13.3 8.2 15.4Q14.5 20.1 22 18zM22 18Q20.7 10.3 13.8 6.7Q15.1 14.4 22 18zM22 18Q26.3 11.5 23.8 4.1Q19.4 10.6 22 18zM22 18Q29.3 15.3 31.6 7.8Q24.2 10.5 22 18zM22 18Q29.2 21.1 36 17.1Q28.8 14.1 22 18zM22 18Q25.2 25.2 32.8 26.9Q29.6 19.8 22 18zM21 20L23 20L24.4 46L19.6 46z"/><path fill="#DD7A4E" opacity=".7" d="M8 46h28v2h-28z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M0 22a22 22 0 1 0 44 0a22 22 0 1 0 -44 0zM22 18Q14.2 18.8 10.2 25.5Q18 24.7 22 18zM22 18Q15.8 13.3 8.2 15.4Q14.5 20.1 22 18zM22 18Q20.7 10.3 13.8 6.7Q15.1 14.4 22 18zM22 18Q26.3 11.5 23.8 4.1Q19.4 10.6 22 18zM22 18Q29.3 15.3 31.6 7.8Q24.2 10.5 22 18zM22 18Q29.2 21.1 36 17.1Q28.8 14.1 22 18zM22 18Q25.2 25.2 32.8 26.9Q29.6 19.8 22 18zM21 20L23 20L24.4 46L19.6 46z"/><path opacity=".7" d="M8 46h28v2h-28z"/></g></svg>',
  },
  "l-81": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M13 10a9 9 0 1 0 18 0a9 9 0 1 0 -18 0zM1 23a9 9 0 1 0 18 0a9 9 0 1 0 -18 0zM25 23a9 9 0 1 0 18 0a9 9 0 1 0 -18 0z"/><path fill="#5C9E4A" opacity=".7" d="M20 20h4v27h-4z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M13 10a9 9 0 1 0 18 0a9 9 0 1 0 -18 0zM1 23a9 9 0 1 0 18 0a9 9 0 1 0 -18 0zM25 23a9 9 0 1 0 18 0a9 9 0 1 0 -18 0z"/><path opacity=".7" d="M20 20h4v27h-4z"/></g></svg>',
  },
  "l-82": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M24 4L48 24L42 24L24 10L6 24L0 24z"/><path fill="#3F86D8" opacity=".75" d="M24 14L40 27L40 46L8 46L8 27zM18 30a6 6 0 1 0 12 0a6 6 0 1 0 -12 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 4L48 24L42 24L24 10L6 24L0 24z"/><path opacity=".75" d="M24 14L40 27L40 46L8 46L8 27zM18 30a6 6 0 1 0 12 0a6 6 0 1 0 -12 0z"/></g></svg>',
  },
  "l-83": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M18 2h4v4h-4zM26 2h4v4h-4zM18 6h12v42h-12zM22 18V12A2 2 0 0 1 26 12V18z"/><path fill="#C45A94" opacity=".75" d="M4 18h4.7v4h-4.7zM13.3 18h4.7v4h-4.7zM4 22h14v26h-14zM30 18h4.7v4h-4.7zM39.3 18h4.7v4h-4.7zM30 22h14v26h-14z"/><path fill="#4B6CB7" opacity=".6" d="M0 44h3v4h-3zM45 44h3v4h-3z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M18 2h4v4h-4zM26 2h4v4h-4zM18 6h12v42h-12zM22 18V12A2 2 0 0 1 26 12V18z"/><path opacity=".75" d="M4 18h4.7v4h-4.7zM13.3 18h4.7v4h-4.7zM4 22h14v26h-14zM30 18h4.7v4h-4.7zM39.3 18h4.7v4h-4.7zM30 22h14v26h-14z"/><path opacity=".6" d="M0 44h3v4h-3zM45 44h3v4h-3z"/></g></svg>',
  },
  "l-84": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#7A5A12" d="M1 24a23 23 0 1 0 46 0a23 23 0 1 0 -46 0zM0 22q6 -4 12 0t12 0t12 0t12 0v4q-6 4 -12 0t-12 0t-12 0t-12 0zM0 32q6 -4 12 0t12 0t12 0t12 0v4q-6 4 -12 0t-12 0t-12 0t-12 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M1 24a23 23 0 1 0 46 0a23 23 0 1 0 -46 0zM0 22q6 -4 12 0t12 0t12 0t12 0v4q-6 4 -12 0t-12 0t-12 0t-12 0zM0 32q6 -4 12 0t12 0t12 0t12 0v4q-6 4 -12 0t-12 0t-12 0t-12 0z"/></g></svg>',
  },
  "l-85": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill-rule="evenodd"><path fill="#6F52FF" d="M22 4A22 22 0 0 1 44 26V44H0V26A22 22 0 0 1 22 4zM16 20L28 44L4 44zM31 26L40 44L22 44z"/><path fill="#9B7BFF" opacity=".9" d="M27.6 17a3.4 3.4 0 1 0 6.8 0a3.4 3.4 0 1 0 -6.8 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="44" height="48" viewBox="0 0 44 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M22 4A22 22 0 0 1 44 26V44H0V26A22 22 0 0 1 22 4zM16 20L28 44L4 44zM31 26L40 44L22 44z"/><path opacity=".9" d="M27.6 17a3.4 3.4 0 1 0 6.8 0a3.4 3.4 0 1 0 -6.8 0z"/></g></svg>',
  },
  "l-86": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#0E7C86" d="M24 44Q16.1 30.3 .5 32.9Q8.4 46.6 24 44zM24 44Q22.8 25.2 6.3 16.1Q7.6 34.9 24 44zM24 44Q33 24 24 4Q15 24 24 44zM24 44Q40.4 34.9 41.7 16.1Q25.2 25.2 24 44zM24 44Q39.6 46.6 47.5 32.9Q31.9 30.3 24 44z"/><path fill="#2BA8A0" opacity=".7" d="M16 48a8 8 0 0 1 16 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 44Q16.1 30.3 .5 32.9Q8.4 46.6 24 44zM24 44Q22.8 25.2 6.3 16.1Q7.6 34.9 24 44zM24 44Q33 24 24 4Q15 24 24 44zM24 44Q40.4 34.9 41.7 16.1Q25.2 25.2 24 44zM24 44Q39.6 46.6 47.5 32.9Q31.9 30.3 24 44z"/><path opacity=".7" d="M16 48a8 8 0 0 1 16 0z"/></g></svg>',
  },
  "l-87": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#B4472E" d="M12 12Q21.5 10.9 22.6 1.4Q13.1 2.5 12 12zM12 12Q13.1 21.5 22.6 22.6Q21.5 13.1 12 12zM12 12Q2.5 13.1 1.4 22.6Q10.9 21.5 12 12zM12 12Q10.9 2.5 1.4 1.4Q2.5 10.9 12 12zM36 36Q45.5 34.9 46.6 25.4Q37.1 26.5 36 36zM36 36Q37.1 45.5 46.6 46.6Q45.5 37.1 36 36zM36 36Q26.5 37.1 25.4 46.6Q34.9 45.5 36 36zM36 36Q34.9 26.5 25.4 25.4Q26.5 34.9 36 36z"/><path fill="#DD7A4E" opacity=".6" d="M36 12Q45.5 10.9 46.6 1.4Q37.1 2.5 36 12zM36 12Q37.1 21.5 46.6 22.6Q45.5 13.1 36 12zM36 12Q26.5 13.1 25.4 22.6Q34.9 21.5 36 12zM36 12Q34.9 2.5 25.4 1.4Q26.5 10.9 36 12zM12 36Q21.5 34.9 22.6 25.4Q13.1 26.5 12 36zM12 36Q13.1 45.5 22.6 46.6Q21.5 37.1 12 36zM12 36Q2.5 37.1 1.4 46.6Q10.9 45.5 12 36zM12 36Q10.9 26.5 1.4 25.4Q2.5 34.9 12 36z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M12 12Q21.5 10.9 22.6 1.4Q13.1 2.5 12 12zM12 12Q13.1 21.5 22.6 22.6Q21.5 13.1 12 12zM12 12Q2.5 13.1 1.4 22.6Q10.9 21.5 12 12zM12 12Q10.9 2.5 1.4 1.4Q2.5 10.9 12 12zM36 36Q45.5 34.9 46.6 25.4Q37.1 26.5 36 36zM36 36Q37.1 45.5 46.6 46.6Q45.5 37.1 36 36zM36 36Q26.5 37.1 25.4 46.6Q34.9 45.5 36 36zM36 36Q34.9 26.5 25.4 25.4Q26.5 34.9 36 36z"/><path opacity=".6" d="M36 12Q45.5 10.9 46.6 1.4Q37.1 2.5 36 12zM36 12Q37.1 21.5 46.6 22.6Q45.5 13.1 36 12zM36 12Q26.5 13.1 25.4 22.6Q34.9 21.5 36 12zM36 12Q34.9 2.5 25.4 1.4Q26.5 10.9 36 12zM12 36Q21.5 34.9 22.6 25.4Q13.1 26.5 12 36zM12 36Q13.1 45.5 22.6 46.6Q21.5 37.1 12 36zM12 36Q2.5 37.1 1.4 46.6Q10.9 45.5 12 36zM12 36Q10.9 26.5 1.4 25.4Q2.5 34.9 12 36z"/></g></svg>',
  },
  "l-88": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill-rule="evenodd"><path fill="#2E6B3F" d="M20 2Q2 16 4 34H20z"/><path fill="#5C9E4A" opacity=".6" d="M22 10Q36 20 36 34H22z"/><path fill="#C98A2B" opacity=".85" d="M0 40q5 -3 10 0t10 0t10 0t10 0v4q-5 3 -10 0t-10 0t-10 0t-10 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M20 2Q2 16 4 34H20z"/><path opacity=".6" d="M22 10Q36 20 36 34H22z"/><path opacity=".85" d="M0 40q5 -3 10 0t10 0t10 0t10 0v4q-5 3 -10 0t-10 0t-10 0t-10 0z"/></g></svg>',
  },
  "l-89": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#1F4E9E" d="M19 6a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM31.7 11.3a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM37 24a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM31.7 36.7a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM19 42a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM6.3 36.7a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM1 24a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM6.3 11.3a5 5 0 1 0 10 0a5 5 0 1 0 -10 0z"/><path fill="#3F86D8" opacity=".65" d="M13 24a11 11 0 1 0 22 0a11 11 0 1 0 -22 0zM17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M19 6a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM31.7 11.3a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM37 24a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM31.7 36.7a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM19 42a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM6.3 36.7a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM1 24a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM6.3 11.3a5 5 0 1 0 10 0a5 5 0 1 0 -10 0z"/><path opacity=".65" d="M13 24a11 11 0 1 0 22 0a11 11 0 1 0 -22 0zM17 24a7 7 0 1 0 14 0a7 7 0 1 0 -14 0z"/></g></svg>',
  },
  "l-90": {
    light:
      '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill-rule="evenodd"><path fill="#8C2F6B" d="M24 1L46 13L46 36L24 47L2 36L2 13zM19 18a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM22 23L26 23L28 33L20 33z"/></g></svg>',
    dark: '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><g fill="#FFFFFF" fill-rule="evenodd" opacity=".84"><path d="M24 1L46 13L46 36L24 47L2 36L2 13zM19 18a5 5 0 1 0 10 0a5 5 0 1 0 -10 0zM22 23L26 23L28 33L20 33z"/></g></svg>',
  },
};
