/** Sample data: code, name, column and row of the tile, population in millions. */
export const tiles = `
AK Alaska 0 0 0.7
ME Maine 10 0 1.3
VT Vermont 9 1 0.6
NH New_Hampshire 10 1 1.3
WA Washington 0 2 7.3
ID Idaho 1 2 1.7
MT Montana 2 2 1
ND North_Dakota 3 2 0.8
MN Minnesota 4 2 5.5
IL Illinois 5 2 12.8
WI Wisconsin 6 2 5.8
MI Michigan 7 2 9.9
NY New_York 8 2 19.7
RI Rhode_Island 9 2 1.1
MA Massachusetts 10 2 6.8
OR Oregon 0 3 4.1
NV Nevada 1 3 2.9
WY Wyoming 2 3 0.6
SD South_Dakota 3 3 0.9
IA Iowa 4 3 3.1
IN Indiana 5 3 6.6
OH Ohio 6 3 11.6
PA Pennsylvania 7 3 12.8
NJ New_Jersey 8 3 8.9
CT Connecticut 9 3 3.6
CA California 0 4 39.3
UT Utah 1 4 3.1
CO Colorado 2 4 5.5
NE Nebraska 3 4 1.9
MO Missouri 4 4 6.1
KY Kentucky 5 4 4.4
WV West_Virginia 6 4 1.8
VA Virginia 7 4 8.4
MD Maryland 8 4 6
DE Delaware 9 4 1
AZ Arizona 1 5 6.9
NM New_Mexico 2 5 2.1
KS Kansas 3 5 2.9
AR Arkansas 4 5 3
TN Tennessee 5 5 6.7
NC North_Carolina 6 5 10.1
SC South_Carolina 7 5 5
DC District_of_Columbia 8 5 0.7
OK Oklahoma 3 6 3.9
LA Louisiana 4 6 4.7
MS Mississippi 5 6 3
AL Alabama 6 6 4.9
GA Georgia 7 6 10.3
HI Hawaii 0 7 1.4
TX Texas 3 7 27.9
FL Florida 8 7 20.6
`
  .trim()
  .split("\n")
  .map((line) => {
    // Parts are split at single spaces, so a name of two words needs its underscore: "NY New_York
    // 8 2 19.7" becomes "New York" in column 8, row 2, with 19.7 million. A part left out would
    // shift those after it and end in NaN for the population. The trim above matters too, as an
    // empty line at either end would become a tile without a code or a place.
    const [code = "", name = "", column, row, millions] = line.split(" ");
    return {
      code,
      name: name.replaceAll("_", " "),
      column: Number(column),
      row: Number(row),
      population: Number(millions) * 1e6,
    };
  });
