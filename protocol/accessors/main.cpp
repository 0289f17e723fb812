// A plugin of the protocol buffer compiler. The content's fields have names like "errorsPerLevel", which the compiler
// turns into errorsperlevel(). This adds ErrorsPerLevel() and HasErrorsPerLevel() to the same classes.
#include <iostream>

#include "accessors/plugin.pb.h"

namespace {

std::string Accessors(const google::protobuf::DescriptorProto& message) {
  std::string code;
  for (const google::protobuf::FieldDescriptorProto& field : message.field()) {
    std::string generated = field.name();
    for (char& letter : generated) letter = static_cast<char>(std::tolower(letter));
    std::string name = field.name();
    name[0] = static_cast<char>(std::toupper(name[0]));
    code += "decltype(auto) " + name + "() const { return " + generated + "(); }\n";
    if (field.label() != google::protobuf::FieldDescriptorProto::LABEL_REPEATED)
      code += "bool Has" + name + "() const { return has_" + generated + "(); }\n";
  }
  return code;
}

}  // namespace

int main() {
  accessors::CodeGeneratorRequest request;
  if (!request.ParseFromIstream(&std::cin)) return 1;
  accessors::CodeGeneratorResponse response;
  for (const google::protobuf::FileDescriptorProto& file : request.proto_file()) {
    const auto& wanted = request.file_to_generate();
    if (std::find(wanted.begin(), wanted.end(), file.name()) == wanted.end()) continue;
    for (const google::protobuf::DescriptorProto& message : file.message_type()) {
      accessors::CodeGeneratorResponse::File& insertion = *response.add_file();
      insertion.set_name(file.name().substr(0, file.name().rfind('.')) + ".pb.h");
      insertion.set_insertion_point("class_scope:" + file.package() + "." + message.name());
      insertion.set_content(Accessors(message));
    }
  }
  return response.SerializeToOstream(&std::cout) ? 0 : 1;
}
