# Writes the schemas that differ in nothing but names and field numbers to ${schemas}/content, and lists them.
set(written_schemas "")
macro(write_schema template name)
  configure_file(content/${template}.proto.in ${schemas}/content/${name}.proto @ONLY)
  list(APPEND written_schemas ${schemas}/content/${name}.proto)
endmacro()

# The texts of levels, by language.
set(table
  #   theme singleLocks doubleLocks picture hints countdowns scratches
  DE      8           6           7      10     9         11        12
  EN      6          10          11      12     7         13        14
  ES      6           9          10      12    11         13        14
  FR      6           9          10      12    11         13        14
  GB     12           6           7       8    11          9        10
  IT     12           6           7       8    11          9        10
  PT      6           9          10      12    11         13        14
  TR     12           6           7       8    11          9        10
  UA     10           6           7       8     9         11        12)
while(table)
  list(POP_FRONT table LANGUAGE THEME SINGLE_LOCKS DOUBLE_LOCKS PICTURE HINTS COUNTDOWNS SCRATCHES)
  write_schema(LevelText LevelLocalization${LANGUAGE}Item)
endwhile()

# The levels of each group. Only those of the journey have a type.
set(table
  #                 number type cipher mechanics en es pt fr de ua it tr gb
  GlobalJourney         15    4      5         7  3  6  8  9 10 11 12 13 14
  StarJourney           13    0      3         7  2  4  5  6  8  9 10 11 12
  DailyChallenge        15    0      3         4  2  5  6  7  8  9 10 11 12
  StoryEvent            14    0      7         8  2  3  4  5  6 10 11 12 13
  HolidayStoryEvent     13    0      3         4  2  5  6  7  8  9 10 11 12)
while(table)
  list(POP_FRONT table GROUP NUMBER type CIPHER MECHANICS EN ES PT FR DE UA IT TR GB)
  set(LEVEL_TYPE "")
  if(type)
    set(LEVEL_TYPE "\n  optional string levelType = ${type};")
  endif()
  write_schema(LevelIndex ${GROUP}LevelsItem)
endwhile()

# Every kind of item comes in a container.
file(GLOB items CONFIGURE_DEPENDS content/*Item.proto)
foreach(item ${items} ${written_schemas})
  get_filename_component(NAME ${item} NAME_WE)
  string(REGEX REPLACE "Item$" "" NAME ${NAME})
  write_schema(Collection ${NAME}Collection)
endforeach()
list(SORT written_schemas)
